// Browsers have the whole of Intl.
export type NoPolyfills = never;
