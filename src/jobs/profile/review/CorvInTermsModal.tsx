/*
 * Shows the section's rules in a bottom sheet and lets the member accept them after ticking a
 * checkbox. `visible` and `blocking` come from the caller, and the sheet never hides itself: after
 * a successful `onAccept` the caller has to turn `visible` off. The accept button runs `onAccept`
 * through `useSubmit`, whose `busy` flag goes to the sheet, the checkbox and both buttons. The
 * tick lives in the separate `Acceptance` component, so that a change of its key resets it.
 */
import { useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { verifyErrorText, type VerifyStrings } from './verifyRules';
import { verifyStrings } from './verifyStrings';

/**
 * The array order gives the printed numbers, place 0 showing as "1.". Each text is also the React
 * key of its row, so no two rules may read the same in any language.
 */
const rulesOf = (strings: VerifyStrings) => [
  strings.termsRule1,
  strings.termsRule2,
  strings.termsRule3,
  strings.termsRule4,
  strings.termsRule5,
];

interface Props {
  visible: boolean;
  /** The rules have changed since the member accepted them. */
  blocking: boolean;
  /** Records that the member accepts. What it rejects with is shown, and the sheet stays. */
  onAccept: () => Promise<unknown>;
  onClose: () => void;
}

/** The section's rules, which a member accepts before the professional profile becomes active. */
export function CorvInTermsModal({ visible, blocking, onAccept, onClose }: Props) {
  const strings = usePack(verifyStrings);
  const corvin = useCorvInStrings();
  // Used as the key of `Acceptance`: when it changes, React mounts the footer afresh and the tick
  // of an earlier opening is gone.
  const opening = useOpeningKey(visible);
  // A rejection ends in a toast and goes no further. `verifyErrorText` looks for a text under the
  // failure's code first and falls back to the general wording.
  const { submit, busy } = useSubmit(onAccept, (error) =>
    toast.show(verifyErrorText(corvin, strings, error), toast.LONG),
  );

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      closeOnBackdrop={false}
      busy={busy}
      title={strings.termsTitle}
      footer={
        <Acceptance
          key={opening}
          busy={busy}
          closeTitle={blocking ? corvin.close : strings.termsLater}
          onAccept={submit}
          onClose={onClose}
        />
      }
    >
      {blocking && <Notice tone="warning" message={strings.termsUpdated} />}
      <Typography style={styles.intro}>{strings.termsIntro}</Typography>
      {rulesOf(strings).map((rule, place) => (
        <View key={rule} style={styles.rule}>
          <Typography variant="strong" color="info">
            {place + 1}.
          </Typography>
          <Typography style={styles.ruleText}>{rule}</Typography>
        </View>
      ))}
      <ListRow
        title={strings.termsLink}
        leading={<Icon name="shield" size={20} color={P.info} />}
        trailing={<Icon name="external-link" size={16} color={P.mute} />}
        onPress={() => void openWebUrl(env.corvinRulesUrl)}
      />
    </Sheet>
  );
}

interface AcceptanceProps {
  busy: boolean;
  closeTitle: string;
  onAccept: () => void;
  onClose: () => void;
}

/**
 * Holds the tick apart from the modal, which stays mounted while hidden and would otherwise carry
 * it into the next opening.
 */
function Acceptance({ busy, closeTitle, onAccept, onClose }: AcceptanceProps) {
  const strings = usePack(verifyStrings);
  // Starts unticked, which keeps the accept button disabled until the member ticks the box.
  const [isRead, setRead] = useState(false);
  return (
    <View>
      <Checkbox
        label={strings.termsCheck}
        checked={isRead}
        disabled={busy}
        onChange={setRead}
        style={styles.check}
      />
      <BrandButton title={strings.termsAccept} loading={busy} disabled={!isRead} onPress={() => onAccept()} />
      <TextButton title={closeTitle} color={P.mute} disabled={busy} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { marginVertical: 12 },
  rule: { flexDirection: 'row', gap: 10, marginBottom: 8 },
  ruleText: { flex: 1 },
  check: { marginBottom: 8 },
});
