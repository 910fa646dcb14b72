/*
 * Collects a reason and optional details for a report on a member or a group, and submits them
 * through the flow. The flow moves on once the report is accepted.
 */
import { usePack } from '@/i18n/usePack';
import { useTyped } from '@/lib/useTyped';
import { safetyStrings } from '@/social/safety/safetyStrings';
import { reportOf, type SafetyFlow } from '@/social/safety/useSafetyFlow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, View } from '@/ui/primitives';

/**
 * Counts what is typed, before `reportTarget` adds the code for a group: 500 characters under
 * 'SPAM: ' make a reason of 506.
 */
const MAX_DETAILS_LENGTH = 500;

/**
 * Pairs the code that is sent with the key of its label. `as const` keeps the keys literal, so
 * `strings[label]` is checked by the compiler.
 */
const REASONS = [
  ['HARASSMENT', 'safetyHarassment'],
  ['SPAM', 'safetySpam'],
  ['SCAM', 'safetyScam'],
  ['HATE', 'safetyHate'],
  ['SEXUAL_CONTENT', 'safetySexual'],
  ['VIOLENCE', 'safetyViolence'],
  ['FALSE_INFO', 'safetyFalseInfo'],
  ['CHILD_SAFETY', 'safetyChild'],
  ['OTHER', 'safetyOther'],
] as const;

export function ReportStep({ flow }: { flow: SafetyFlow }) {
  const strings = usePack(safetyStrings);
  // The same key names the submission in `useSafetyFlow`. The reason and the details add a name of
  // their own to it, so they stay apart.
  const what = reportOf(flow.target);
  const [chosen, setChosen] = useTyped<string | undefined>(what, undefined, 'reason');
  const [details, setDetails] = useTyped(what, '', 'details');

  return (
    <View style={styles.step}>
      <View role="radiogroup" aria-label={strings.safetyWhyReport}>
        {REASONS.map(([code, label]) => (
          <Checkbox
            key={code}
            radio
            label={strings[label]}
            checked={code === chosen}
            onChange={() => setChosen(code)}
          />
        ))}
      </View>
      <BrandField
        multiline
        aria-label={strings.safetyDetails}
        placeholder={strings.safetyDetails}
        maxLength={MAX_DETAILS_LENGTH}
        value={details}
        onChangeText={setDetails}
      />
      <BrandButton
        variant="danger"
        title={strings.safetySendReport}
        disabled={!chosen}
        loading={flow.report.busy}
        onPress={() => chosen && flow.report.submit(chosen, details)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 12 } });
