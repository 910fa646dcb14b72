import type { CorvInConnection } from '@/jobs/client/CorvInPerson';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';

import { PersonRow } from './PersonRow';

interface Props {
  person: CorvInConnection;
  onAccept: (id: string) => void;
  onDecline: (id: string) => void;
}

export function RequestRow({ person, onAccept, onDecline }: Props) {
  const strings = useCorvInStrings();
  return (
    <View>
      <PersonRow person={person} subtitle={person.headline} />
      <View style={styles.answers}>
        <BrandButton small title={strings.accept} onPress={() => onAccept(person.id)} />
        <BrandButton small variant="ghost" title={strings.decline} onPress={() => onDecline(person.id)} />
      </View>
    </View>
  );
}

const PICTURE_AND_GAP = 60;

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 8, paddingStart: PICTURE_AND_GAP, paddingBottom: 12 },
});
