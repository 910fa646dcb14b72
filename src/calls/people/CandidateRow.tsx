import { Avatar } from '@/ui/images/Avatar';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import type { AddPeopleLabels } from './AddPeopleSheet';
import type { Candidate } from './Candidate';

interface Props {
  person: Candidate;
  labels: AddPeopleLabels;
  selected: boolean;
  onPress: (person: Candidate) => void;
}

export function CandidateRow({ person, labels, selected, onPress }: Props) {
  const { username, fullName, avatarUrl, source, invited } = person;
  const handle = username && `@${username}`;
  const sources: Record<string, string> = {
    recent: labels.recent,
    following: labels.following,
    follower: labels.follower,
  };
  return (
    <ListRow
      title={fullName || handle}
      subtitle={[handle, source && sources[source]].filter(Boolean).join(' · ')}
      leading={<Avatar uri={avatarUrl} />}
      trailing={
        invited && !selected ? (
          <Typography variant="caption" color="mute">
            {labels.invited}
          </Typography>
        ) : null
      }
      selected={selected}
      onPress={() => onPress(person)}
    />
  );
}
