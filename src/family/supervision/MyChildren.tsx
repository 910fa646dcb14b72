/*
 * Turns each link of a parent into a row with name, age, state and open requests. A row that can
 * be opened hands on the child's id to load by, the link's id to end it by, and the username as a
 * title until the overview has come.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Typography } from '@/ui/text/Typography';

import { familyStrings } from './familyStrings';
import type { ChildLink } from './supervisionRecords';

/**
 * A new status in `ChildLink` needs an entry here, or its row has no text for it.
 */
const STATUS_TEXTS = {
  active: 'statusActive',
  disputed: 'statusDisputed',
  pending: 'statusPending',
} as const;

/** Only a child whose link is verified can be opened. */
export function MyChildren({ links }: { links: ChildLink[] }) {
  const strings = usePack(familyStrings);
  if (links.length === 0) return <Typography color="mute">{strings.noChildren}</Typography>;

  // One request has a text of its own: 1 gives `oneRequest`, 4 fills `requestsBadge` with 4, and 0
  // adds nothing.
  return links.map(({ linkId, child: { id, username }, age, status, pendingRequests }) => (
    <BrandRow
      key={linkId}
      icon="user"
      label={dotted(`@${username ?? id}`, age?.toString())}
      sub={dotted(
        strings[STATUS_TEXTS[status]],
        pendingRequests === 1 && strings.oneRequest,
        pendingRequests > 1 && fill(strings.requestsBadge, { n: pendingRequests }),
      )}
      onPress={
        status === 'active'
          ? () => navigate(screens.familyChild, { childId: id, linkId, username })
          : undefined
      }
    />
  ));
}
