/** A text comes back trimmed, and the lines of a form may end in another way than they were typed. */
export const asStored = (value: unknown) =>
  typeof value === 'string' ? value.trim().replaceAll('\r\n', '\n') : value;
