/**
 * What the address of the page asks of a sandbox build: `?member=ava&theme=pink&lang=ar`, or `?logo=skip`. With
 * `fontScale=1.3` it also sets the phone to larger letters.
 */
export interface LaunchOptions {
  /** Start over on a clean phone as this member, or signed out for the empty text. */
  member?: string;
  /** What the app had stored on the phone before it was cleaned. */
  before?: Record<string, string | null>;
  /** The name of the frame that the app runs in, if any. */
  phone?: string;
  theme?: string;
  lang?: string;
  skipsLogo: boolean;
}

/** A phone has no address bar. Under Jest, nobody is there to see the logo. */
export const launchOptions: LaunchOptions = { skipsLogo: process.env.NODE_ENV === 'test' };
