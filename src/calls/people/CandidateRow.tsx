/*
 * Draws one person as a row and hands the whole person back on a tap. The title falls back to the
 * handle, as a candidate's full name may be empty.
 */
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import type { Candidate } from './Candidate';
import { peopleStrings } from './peopleStrings';

interface Props {
  person: Candidate;
  /** Stands at the row of somebody who was asked already. */
  invitedText: string;
  selected: boolean;
  onPress: (person: Candidate) => void;
}

/**
 * A tick hides the mark of an earlier asking, and somebody who bears that mark can still be
 * chosen.
 */
export function CandidateRow({ person, invitedText, selected, onPress }: Props) {
  const { username, fullName, avatarUrl, source, invited } = person;
  // An empty username stays empty and does not become a lone '@'.
  const handle = username && `@${username}`;
  const { recent, following, follower } = usePack(peopleStrings);
  // A source other than these three finds no text and adds none.
  const sources: Record<string, string> = { recent, following, follower };
  return (
    <ListRow
      title={fullName || handle}
      subtitle={dotted(handle, source && sources[source])}
      leading={<Avatar uri={avatarUrl} />}
      trailing={
        invited && !selected ? (
          <Typography variant="caption" color="mute">
            {invitedText}
          </Typography>
        ) : null
      }
      selected={selected}
      onPress={() => onPress(person)}
    />
  );
}
