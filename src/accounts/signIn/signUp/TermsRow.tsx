/*
 * Draws the consent row: a checkbox and, beside it, a sentence whose two document names are links.
 * The box and the plain words report a changed consent through onChange, while the links open the
 * legal page and leave the consent alone. The row holds no state, so the tick moves only when the
 * parent passes a new `accepted`.
 */
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * The title shrinks to stay on one line, so that a long translation remains a single press target.
 */
function LegalLink({ kind, title }: { kind: 'tos' | 'privacy'; title: string }) {
  return (
    <Typography
      role="link"
      numberOfLines={1}
      adjustsFontSizeToFit
      onPress={() => navigate(screens.legalDocument, { kind })}
      style={[styles.words, styles.link]}
    >
      {title}
    </Typography>
  );
}

interface Props {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
}

/**
 * The sentence stands beside the box and not inside it, where a screen reader could not reach its links. The box says it,
 * so that only the links are left to be read there.
 */
export function TermsRow({ accepted, onChange }: Props) {
  const { entryTermsOfService: terms, entryPrivacyPolicy: privacy } = useStrings();
  // Pressing a plain word does what pressing the box does. The sentence is cut into pieces so that
  // it can wrap between them around the links.
  const words = (text: string) => (
    <Typography aria-hidden onPress={() => onChange(!accepted)} style={styles.words}>
      {text}
    </Typography>
  );
  // The full stop shares a row with the second link, which keeps it from wrapping onto a line of
  // its own.
  return (
    <View style={styles.row}>
      <Checkbox
        label={`I agree to the ${terms} and the ${privacy}.`}
        checked={accepted}
        onChange={onChange}
        style={styles.box}
      >
        <View />
      </Checkbox>
      <View style={styles.sentence}>
        {words('I agree to the')}
        <LegalLink kind="tos" title={terms} />
        {words('and the')}
        <View style={styles.end}>
          <LegalLink kind="privacy" title={privacy} />
          {words('.')}
        </View>
      </View>
    </View>
  );
}

/**
 * The box is pulled 10 towards the start and padded by the same 10: its area grows outwards while
 * its content stays in line, as -10 + 10 = 0. The link may shrink, so that the last one leaves
 * room for the full stop.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 14 },
  box: { marginStart: -10, paddingStart: 10 },
  sentence: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  end: { maxWidth: '100%', flexDirection: 'row' },
  words: { fontSize: 13, lineHeight: 24 },
  link: {
    flexShrink: 1,
    fontFamily: fonts.PoppinsSemiBold,
    color: P.redText,
    textDecorationLine: 'underline',
  },
});
