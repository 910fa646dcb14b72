/** @provisional Resumes the location shares that are still live. */
export async function resumeLiveLocation(): Promise<void> {}
