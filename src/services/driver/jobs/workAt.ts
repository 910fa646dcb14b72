interface Source<Work, History> {
  active: () => Promise<Work | null>;
  history: () => Promise<History>;
  past: (history: History) => readonly Work[];
}

/** The job, provided that it has got that far. For a step whose answer was lost. */
export async function workAt<Work extends { id: string; status: string }, History>(
  { active, history, past }: Source<Work, History>,
  wanted: { id: string; status: string },
): Promise<Work | undefined> {
  const isIt = ({ id, status }: Work) => id === wanted.id && status === wanted.status;
  const inHand = await active();
  return inHand?.id === wanted.id ? [inHand].find(isIt) : past(await history()).find(isIt);
}
