// A phone has no mouse.
export type NothingToInstall = never;
