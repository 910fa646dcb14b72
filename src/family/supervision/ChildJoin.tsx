/*
 * Links a child to a parent by a code that is typed, scanned or handed over by the route. All
 * three end up in one field and go through one submit, but only a scan sends itself; the others
 * wait for the button. After a join the field is emptied and the caller is told through onJoined.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { MAX_CODE_LENGTH, MIN_CODE_LENGTH } from './codeFromScan';
import { Family } from './Family';
import { showFamilyError } from './familyError';
import { FamilyScanModal } from './FamilyScanModal';
import { familyStrings } from './familyStrings';
import type { ParentLink } from './supervisionRecords';

/** Where a child enters a parent's code, by hand or by scanning it. */
export function ChildJoin({ parents, onJoined }: { parents?: ParentLink[]; onJoined: () => unknown }) {
  const strings = usePack(familyStrings);
  const { code: given = '' } = useRouteParams(screens.family) ?? {};
  const [code, setCode] = useState(given);
  const [isScanning, setScanning] = useState(false);

  const { submit: join, busy } = useSubmit(async (entered: string) => {
    // The parents known so far let a lost answer be settled: a link that is not among them must be
    // the new one. Without them it stays unconfirmed.
    await Family.join(entered, parents);
    toast.show(strings.linkedPending);
    // Empties the field only if it still holds the code that was sent, so that one typed meanwhile
    // is kept.
    setCode((now) => (now === entered ? '' : now));
    await onJoined();
  }, showFamilyError);

  function onScanned(scanned: string) {
    setScanning(false);
    setCode(scanned);
    // Passes the scanned text on directly, because code still has its old value until the next
    // render.
    join(scanned);
  }

  return (
    <BrandSection title={strings.childSide}>
      <Typography color="mute">{strings.childIntro}</Typography>
      <BrandButton
        variant="secondary"
        icon="camera"
        title={strings.scan}
        disabled={busy}
        onPress={() => setScanning(true)}
        style={styles.scan}
      />
      <BrandField
        label={strings.codeLabel}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={MAX_CODE_LENGTH}
        value={code}
        onChangeText={setCode}
      />
      <BrandButton
        title={strings.link}
        loading={busy}
        disabled={code.trim().length < MIN_CODE_LENGTH}
        onPress={() => join(code)}
        style={styles.link}
      />
      {isScanning && <FamilyScanModal onClose={() => setScanning(false)} onCode={onScanned} />}
    </BrandSection>
  );
}

const styles = StyleSheet.create({ scan: { marginTop: 12 }, link: { marginTop: 12 } });
