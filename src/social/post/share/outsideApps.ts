/*
 * Lists the apps a link can be passed to and tries up to three ways for each. An entry names the
 * target of the direct share and may add an address to open when that fails. The order of the list
 * is the order of the buttons.
 */
import { links } from '@/platform/links';
import { share, type ShareTarget } from '@/platform/share';
import type { Glyph } from '@/ui/icons/Icon';

export interface OutsideShareApp {
  target: ShareTarget;
  label: string;
  color: string;
  icon: Glyph;
  /** The way in when the direct share fails, given the percent-encoded link. */
  address?: (link: string) => string;
}

export const OUTSIDE_APPS: OutsideShareApp[] = [
  {
    target: 'whatsapp',
    label: 'WhatsApp',
    color: '#25D366',
    icon: { type: 'Ionicons', name: 'logo-whatsapp' },
    // The link comes in percent-encoded, so a ? or & within it cannot end the parameter early.
    // Encoding it here again would garble it.
    address: (link) => `whatsapp://send?text=${link}`,
  },
  {
    target: 'telegram',
    label: 'Telegram',
    color: '#229ED9',
    icon: { type: 'Ionicons', name: 'paper-plane' },
    address: (link) => `https://t.me/share/url?url=${link}&text=${link}`,
  },
  {
    target: 'messenger',
    label: 'Messenger',
    color: '#0084FF',
    icon: { type: 'MaterialCommunityIcons', name: 'facebook-messenger' },
  },
  {
    target: 'instagram',
    label: 'Instagram',
    color: '#E4405F',
    icon: { type: 'Ionicons', name: 'logo-instagram' },
  },
  {
    target: 'x',
    label: 'X',
    color: '#0A0A0A',
    icon: { type: 'Ionicons', name: 'logo-x' },
    address: (link) => `https://x.com/intent/tweet?text=${link}`,
  },
  {
    target: 'facebook',
    label: 'Facebook',
    color: '#1877F2',
    icon: { type: 'Ionicons', name: 'logo-facebook' },
    address: (link) => `https://www.facebook.com/sharer/sharer.php?u=${link}`,
  },
  {
    target: 'email',
    label: 'Email',
    color: '#5B6AF0',
    icon: { name: 'mail' },
    address: (link) => `mailto:?body=${link}`,
  },
  {
    target: 'sms',
    label: 'SMS',
    color: '#34C759',
    icon: { name: 'message-circle' },
    address: (link) => `sms:?body=${link}`,
  },
];

/** Tries the app itself, then its address, then the system's share sheet. */
export function shareToApp({ target, address }: OutsideShareApp, link: string): Promise<void> {
  // Without an address the error is passed on, which takes Messenger and Instagram straight to the
  // system's share sheet. Only the address gets the encoded link, where a colon has become %3A;
  // both shares take it plain. The promise rejects only if the last step does.
  return share
    .toApp(target, { message: link })
    .catch((error: unknown) =>
      address ? links.open(address(encodeURIComponent(link))) : Promise.reject(error),
    )
    .catch(() => share.text({ message: link }));
}
