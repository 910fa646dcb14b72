import { navigationRef } from './navigationRef';

const keyOnTop = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** Call before a wait; afterwards the returned function tells whether the same screen is still on top. */
export function watchScreen(): () => boolean {
  const keyAtStart = keyOnTop();
  return () => keyOnTop() === keyAtStart;
}
