// On a phone, a gesture that starts cancels the press under it.
export type NothingToInstall = never;
