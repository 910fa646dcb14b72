// A phone moves nothing for the focus of a button.
export type NothingToInstall = never;
