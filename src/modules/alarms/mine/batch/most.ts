/** How many alarms one disposal may take. */
export const MOST = 30
