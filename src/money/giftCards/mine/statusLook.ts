/*
 * Gives each card status the key of its label and the tone to show it in.
 */
import type { StringsOf } from '@/i18n/definePack';
import type { giftStrings } from '@/money/giftCards/giftStrings';
import type { Tone } from '@/ui/theme/tones';

interface Look {
  label: keyof StringsOf<typeof giftStrings>;
  tone: Tone;
}

const ACTIVE: Look = { label: 'statusActive', tone: 'success' };

/**
 * `Partial` makes a lookup possibly undefined, so the types call for the fallback below.
 */
const LOOKS: Partial<Record<string, Look>> = {
  pending_kyc: { label: 'statusPendingKyc', tone: 'warning' },
  spent: { label: 'statusSpent', tone: 'neutral' },
  expired: { label: 'statusExpired', tone: 'neutral' },
  blocked: { label: 'statusBlocked', tone: 'danger' },
};

/** A status that is not known looks active. */
export const statusLook = (status: string) => LOOKS[status] ?? ACTIVE;
