import { shareAsync } from 'expo-sharing';
import { Share as SystemShare } from 'react-native';
import NamedShare, { Social } from 'react-native-share';

const TARGETS = {
  whatsapp: Social.Whatsapp,
  telegram: Social.Telegram,
  messenger: Social.Messenger,
  instagram: Social.Instagram,
  x: Social.Twitter,
  facebook: Social.Facebook,
  email: Social.Email,
  sms: Social.Sms,
} as const;

export type ShareTarget = keyof typeof TARGETS;

/** For these the library opens the shop when the app is missing, and calls that a success. */
const SOLD_IF_MISSING: Partial<Record<ShareTarget, string>> = {
  whatsapp: 'com.whatsapp',
  telegram: 'org.telegram.messenger',
  messenger: 'com.facebook.orca',
};

export interface SharedText {
  /** Android has no separate field for a link: put it in the message. */
  message: string;
  title?: string;
}

/** Android does not say whether the member went through with a share, so none of these does. */
export interface Share {
  text: (content: SharedText) => Promise<void>;
  /** A local file. */
  file: (file: { uri: string; mimeType?: string; title?: string }) => Promise<void>;
  /** Straight to one app, without the sheet. Rejects when that fails. */
  toApp: (target: ShareTarget, content: SharedText) => Promise<void>;
}

export const share: Share = {
  async text({ message, title }) {
    await SystemShare.share({ message, title }, { dialogTitle: title });
  },
  file: ({ uri, mimeType, title }) => shareAsync(uri, { mimeType, dialogTitle: title }),
  async toApp(target, { message, title }) {
    const packageName = SOLD_IF_MISSING[target];
    if (packageName && !(await NamedShare.isPackageInstalled(packageName)).isInstalled)
      throw new Error(`${packageName} is not installed`);
    await NamedShare.shareSingle({
      social: TARGETS[target],
      message,
      // Without a type, the library neither opens Instagram nor ever answers.
      type: 'text/plain',
      ...(title && { title, subject: title }),
    });
  },
};
