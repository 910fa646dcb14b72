import type { StringKey, Strings } from '@/i18n/mainStrings';

interface EphemeralChoice {
  seconds: number;
  key: StringKey;
}

const OFF: EphemeralChoice = { seconds: 0, key: 'chatEphemeralOff' };

/** How long disappearing messages may last. */
export const EPHEMERAL_CHOICES: readonly EphemeralChoice[] = [
  OFF,
  { seconds: 86_400, key: 'chatEphemeral24h' },
  { seconds: 604_800, key: 'chatEphemeral7d' },
  { seconds: 7_776_000, key: 'chatEphemeral90d' },
];

/** How long a room's disappearing messages last. */
export const ephemeralLabel = (seconds: number | null | undefined, strings: Strings) =>
  strings[(EPHEMERAL_CHOICES.find((choice) => choice.seconds === seconds) ?? OFF).key];
