import { openWebUrl } from '@/core/openWebUrl';

/** Web addresses are often typed without their scheme. */
export const withScheme = (address: string): string =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** Opens a company's website, if it can be opened. */
export const openUrl = (address: string | undefined) =>
  address ? openWebUrl(withScheme(address.trim())) : Promise.resolve(false);
