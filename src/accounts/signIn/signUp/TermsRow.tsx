import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

function LegalLink({ kind, title }: { kind: 'tos' | 'privacy'; title: string }) {
  return (
    <Text role="link" onPress={() => navigate(screens.legalDocument, { kind })} style={styles.link}>
      {title}
    </Text>
  );
}

interface Props {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
}

/** The sentence stands beside the box and not inside it, where a screen reader could not reach its links. */
export function TermsRow({ accepted, onChange }: Props) {
  const { entryTermsOfService: terms, entryPrivacyPolicy: privacy } = useStrings();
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
      <Typography onPress={() => onChange(!accepted)} style={styles.sentence}>
        I agree to the <LegalLink kind="tos" title={terms} /> and the{' '}
        <LegalLink kind="privacy" title={privacy} />.
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 14 },
  box: { marginStart: -10, paddingStart: 10 },
  sentence: { flex: 1, fontSize: 13, lineHeight: 20 },
  link: { fontFamily: fonts.PoppinsSemiBold, color: P.redText, textDecorationLine: 'underline' },
});
