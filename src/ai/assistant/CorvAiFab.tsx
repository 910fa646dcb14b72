/** @provisional The assistant's button beside the tab bar. */
export function CorvAiFab(_props: { size?: number }) {
  return null;
}
