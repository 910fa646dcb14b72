/** An answer that was asked for before a change does not know of it, so the change is made on it too. */
export function createReplay<Data>() {
  let changes: ((data: Data) => Data)[] | undefined;

  return {
    /** A request leaves. It knows of all that was changed before. */
    begin: () => void (changes = []),
    add: (change: (data: Data) => Data) => void changes?.push(change),
    /** Its answer, with what was changed meanwhile. */
    end(answer: Data): Data {
      const missed = changes ?? [];
      changes = undefined;
      return missed.reduce((data, change) => change(data), answer);
    },
  };
}
