/*
 * Lists when parents looked and at what, for the child's banner and the parent's log tab alike. An
 * action becomes words in two steps: `LOG_KEY` gives the name of the text, and the strings give
 * the text.
 */
import { dotted } from '@/core/format/dotted';
import { phoneMoment } from '@/core/format/phoneDates';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { familyStrings } from './familyStrings';
import type { AccessLogEntry } from './supervisionRecords';

/**
 * Entries are taken from the front in the order they came, and those after the 50th are left out.
 */
const SHOWN = 50;

/**
 * `satisfies` has the compiler check that each value names a text. An action without an entry
 * shows under its raw name.
 */
const LOG_KEY = {
  overview: 'logOverview',
  chats: 'logChats',
  chat: 'logChat',
  requests: 'logRequests',
  contacts: 'logContacts',
} as const satisfies Record<string, keyof (typeof familyStrings)['tables']['en']>;

/** When a parent looked, and at what. */
export function LogList({ entries }: { entries: AccessLogEntry[] }) {
  const strings = usePack(familyStrings);
  if (entries.length === 0) return <Typography color="mute">{strings.noLog}</Typography>;

  return (
    <View style={{ gap: 8 }}>
      {entries.slice(0, SHOWN).map(({ createdAt, username = '—', action }, index) => (
        <Typography key={index} variant="caption">
          {dotted(
            createdAt && phoneMoment(createdAt),
            `@${username} ${lookUp(strings, lookUp(LOG_KEY, action) ?? '') ?? action}`,
          )}
        </Typography>
      ))}
    </View>
  );
}
