import type { StringKey, Strings } from '@/i18n/mainStrings';

const PERIODS: Record<number, StringKey> = {
  86_400: 'chatEphemeral24h',
  604_800: 'chatEphemeral7d',
  7_776_000: 'chatEphemeral90d',
};

/** How long a room's disappearing messages last. */
export const ephemeralLabel = (seconds: number, strings: Strings) =>
  strings[PERIODS[seconds] ?? 'chatEphemeralOff'];
