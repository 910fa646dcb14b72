import { HEAD_START_MS } from '@/lib/headStart';

export type Task = () => unknown;

/** Starts each task without waiting for it. One that fails is logged and stops no other. */
export function runTasks(...tasks: Task[]) {
  for (const task of tasks) new Promise((resolve) => resolve(task())).catch(console.warn);
}

/** For what no screen waits for. The returned function calls it off. */
export function runTasksLater(...tasks: Task[]) {
  const timer = setTimeout(() => runTasks(...tasks), HEAD_START_MS);
  return () => clearTimeout(timer);
}
