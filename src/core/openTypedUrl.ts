import { openWebUrl } from './openWebUrl';

const withScheme = (address: string): string =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** Opens a web address that a member typed, often without its scheme, if it can be opened. */
export const openTypedUrl = (address: string | undefined) =>
  address ? openWebUrl(withScheme(address.trim())) : Promise.resolve(false);
