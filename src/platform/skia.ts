/** Await this before the `import()` of any module that imports Skia. Android has it built in. */
export type LoadSkia = () => Promise<void>;

export const loadSkia: LoadSkia = () => Promise.resolve();
