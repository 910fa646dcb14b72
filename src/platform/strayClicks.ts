// On a phone, a gesture that starts cancels the press under it, and a press belongs to what it began on.
export type NothingToInstall = never;
