/** Makes a mouse wheel turn an inverted list the natural way, until the returned function is called. */
export type InvertWheel = (scrollableNode: unknown) => (() => void) | undefined;

export const invertWheel: InvertWheel = () => undefined;
