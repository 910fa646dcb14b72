/** Runs tasks one after another, in the order given. A task that fails does not hold up the next. */
export function createQueue() {
  let tail: Promise<unknown> = Promise.resolve();

  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const result = tail.then(task);
    // The failure reaches the task's own caller through `result`.
    tail = result.catch(() => undefined);
    return result;
  };
}
