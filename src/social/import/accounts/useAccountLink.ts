/*
 * Holds the state of one platform's card and the three requests behind it: start, verify and
 * remove. The link belongs to the caller; each success is reported through onChange, and the step
 * is worked out anew from the link and the time. Start and remove first ask the service whether
 * the link is still as shown, and give way if it is not.
 */
import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { serverNow } from '@/core/http/serverClock';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useNow } from '@/lib/useNow';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { confirmAlert } from '@/platform/confirmAlert';
import { importStrings } from '@/social/import/importStrings';
import { PLATFORM_LABEL, type SocialPlatform } from '@/social/import/platforms';
import { SocialImport } from '@/social/import/SocialImport';
import { socialImportError } from '@/social/import/socialImportError';
import type { SocialLink } from '@/social/import/SocialImportMe';
import { toast } from '@/ui/toast';

import { linkStep } from './linkStep';

const CODE_CHECK_MS = 1000;

export interface AccountLinkProps {
  platform: SocialPlatform;
  link: SocialLink | undefined;
  /** Gets nothing when the account was removed. */
  onChange: (link?: SocialLink) => void;
}

/**
 * Unverified links count as undefined, the same as no link, so only verified accounts are
 * protected by the comparison.
 */
const verifiedIn = (link: SocialLink | undefined) => (link?.verified ? link.username : undefined);

export function useAccountLink({ platform, link, onChange }: AccountLinkProps) {
  const common = useStrings();
  const strings = usePack(importStrings);
  const what = ['outside account', platform];
  const [username, setUsername] = useTyped(what, link?.username ?? '');
  const [isEditing, setEditing] = useState(false);
  const [error, setError] = useState<unknown>();
  // The clock ticks only while a code can run out. It is the server's time, as the expiry is set
  // there and a phone's clock may be off.
  const now = useNow(link?.status === 'pending' ? CODE_CHECK_MS : null, serverNow);

  /** The service holds one account for each platform, and would drop what another phone has verified meanwhile. */
  async function isAsShown() {
    const { links } = await SocialImport.me();
    const held = links.find((other) => other.platform === platform);
    const seen = verifiedIn(link);
    return isAsSeen({
      seen,
      // With 'ava' pending here and 'ava.studio' verified there, the two differ and the held link
      // is shown. A held link that is not verified falls back to seen, and so never stops the
      // request.
      read: async () => verifiedIn(held) ?? seen,
      show() {
        setEditing(false);
        onChange(held);
      },
    });
  }

  const start = useSubmit(
    async () => {
      const name = username.trim().replace(/^@+/, '');
      if (!name) throw new CodedError('SOCIAL_BAD_USERNAME');
      setError(undefined);
      if (!(await isAsShown())) return false;
      onChange(await SocialImport.startLink(platform, name));
      // Only after success, so a failed request leaves the field open with its text.
      setEditing(false);
      return true;
    },
    { what, onError: setError },
  );

  const verify = useSubmit(async (postLink: string) => {
    setError(undefined);
    const checked = await SocialImport.verify(platform, postLink.trim() || undefined);
    onChange(checked);
    if (checked.verified) toast.show(strings.simVerifiedToast);
  }, setError);

  const remove = useSubmit(async () => {
    setError(undefined);
    if (!(await isAsShown())) return;
    await SocialImport.remove(platform);
    setUsername('');
    onChange();
  }, setError);

  async function askToRemove() {
    const question = {
      title: PLATFORM_LABEL[platform],
      message: strings.simRemoveQ,
      confirmText: strings.simRemove,
      cancelText: common.cancel,
      destructive: true,
    };
    if (await confirmAlert(question)) remove.submit();
  }

  return {
    step: isEditing ? 'username' : linkStep(link, now),
    username,
    setUsername,
    edit: () => setEditing(true),
    start,
    verify,
    remove,
    askToRemove,
    errorText: error ? socialImportError(error, strings, platform) : undefined,
  };
}
