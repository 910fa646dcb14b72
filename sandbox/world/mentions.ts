/** The ids of the members whom a text names as "@[ava](1)". */
export const mentionedIn = (text: string): number[] => [
  ...new Set([...text.matchAll(/@\[[^\]]*\]\((\d+)\)/g)].map(([, id]) => Number(id))),
];
