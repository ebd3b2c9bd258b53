/** The first place is "01". */
export const rankText = (place: number) => String(place + 1).padStart(2, '0')
