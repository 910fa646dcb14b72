import { links } from '@/platform/links';
import { copyWithToast } from '@/ui/copyWithToast';

/** Encoded, so that the address cannot add recipients or a text. Without a mail app it is copied. */
export const writeTo = (email: string) =>
  links.open(`mailto:${encodeURIComponent(email).replace('%40', '@')}`).catch(() => copyWithToast(email));
