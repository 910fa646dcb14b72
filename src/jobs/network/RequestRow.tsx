/*
 * Shows one request to connect, with its note and the buttons to accept or decline it. The parent
 * sends the answer and reports through busy that it is under way; the row itself only remembers
 * which button was pressed, to put the spinner there.
 */
import { useState } from 'react';

import type { CorvInRequest } from '@/jobs/client/CorvInPerson';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { PersonRow } from './PersonRow';

interface Props {
  person: CorvInRequest;
  /** An answer is on its way. */
  busy: boolean;
  onAccept: (id: string) => void;
  onDecline: (id: string) => void;
}

export function RequestRow({ person, busy, onAccept, onDecline }: Props) {
  const strings = useCorvInStrings();
  /** Unknown to whoever has come back since. */
  const [isAccepting, setAccepting] = useState<boolean>();

  function answer(accepts: boolean) {
    // Set before the parent is told, so the spinner is on the right button as soon as busy turns
    // true.
    setAccepting(accepts);
    (accepts ? onAccept : onDecline)(person.id);
  }

  // While busy, both buttons are disabled. After Accept only that one spins, after Decline only
  // the other. If the row was mounted anew in the meantime the choice is undefined, and both spin.
  return (
    <View>
      <PersonRow person={person} subtitle={person.headline} />
      {person.message && <Typography style={styles.note}>{person.message}</Typography>}
      <View style={styles.answers}>
        <BrandButton
          small
          title={strings.accept}
          loading={busy && isAccepting !== false}
          disabled={busy}
          onPress={() => answer(true)}
        />
        <BrandButton
          small
          variant="ghost"
          title={strings.decline}
          loading={busy && !isAccepting}
          disabled={busy}
          onPress={() => answer(false)}
        />
      </View>
    </View>
  );
}

/**
 * PersonRow's default picture of 48 and 16 of space, so that note and buttons start below the
 * name.
 */
const PICTURE_AND_GAP = 64;

const styles = StyleSheet.create({
  note: { paddingStart: PICTURE_AND_GAP, paddingBottom: 10 },
  answers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingStart: PICTURE_AND_GAP,
    paddingBottom: 12,
  },
});
