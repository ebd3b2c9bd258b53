const WAIT = 10_000

const tree = [
  {
    id: '1',
    text: 'A',
    children: [
      { id: '1-1', text: 'A-1' },
      { id: '1-2', text: 'A-2' },
    ],
  },
  {
    id: '2',
    text: 'B',
    children: [
      { id: '2-1', text: 'B-1' },
      { id: '2-2', text: 'B-2' },
    ],
  },
]

/** Answers late, as a slow service would: until then a screen finds an empty list. */
export const loadDemoTree = () => new Promise<typeof tree>((resolve) => setTimeout(resolve, WAIT, tree))
