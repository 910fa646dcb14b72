/** The extension of a file name in lower case, or the empty text. */
export const fileExt = (name?: string | null) =>
  /\.([a-z\d]{1,5})$/.exec(name?.toLowerCase() ?? '')?.[1] ?? '';
