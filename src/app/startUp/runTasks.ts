export type Task = () => unknown;

/** Starts each task without waiting for it. One that fails is logged and stops no other. */
export function runTasks(...tasks: Task[]) {
  for (const task of tasks) new Promise((resolve) => resolve(task())).catch(console.warn);
}
