/*
 * Shows the invite input with live feedback below it: a paste button while the field is blank, the
 * inviter once a code is resolved, or a notice that the code is unknown. The parent owns the text,
 * so typing and pasting both go up through onChangeText and come back as `value`. That value feeds
 * a debounced lookup, whose result picks the feedback.
 */
import { parseInviteCodeFromText } from '@/core/referral/parseRefCode';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { clipboard } from '@/platform/clipboard';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { MIN_TARGET } from '@/ui/theme/sizes';
import { toast } from '@/ui/toast';

import { lookUpInviter } from './inviteCode';

/**
 * How long the text must stand still before the server is asked.
 */
const LOOKUP_DELAY_MS = 400;

/** Undefined until it is known who is meant. Text that holds no code, such as a full name, means nobody. */
function useInviter(typed: string) {
  const text = typed.trim();
  const settled = useDebouncedValue(text, LOOKUP_DELAY_MS);
  const code = parseInviteCodeFromText(text);
  // A null key holds the lookup back while the field is blank or still changing. Typing "li" and
  // then "liam" within 400 ms asks for "liam" alone. The key holds the parsed code and not the
  // text, so two spellings of one code share it.
  const key = text && text === settled ? ['inviter', code] : null;
  // Text without a code gives null here and sends no request.
  return useLoad(key, async (signal) => code && lookUpInviter(code, signal)).data;
}

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  /** Says that it is optional unless given. */
  label?: string;
}

export function InviteField({ value, onChangeText, label }: Props) {
  const strings = useStrings();
  // Null and undefined must stay apart: null shows the notice for an unknown code, undefined shows
  // nothing, so the notice does not flash up during typing.
  const inviter = useInviter(value);

  const pasteInviteCode = useSubmit(async () => {
    // Just the code goes into the field, not the text copied around it. Without a code, the field
    // stays as it is.
    const code = parseInviteCodeFromText(await clipboard.read());
    if (code) onChangeText(code);
    else toast.show(strings.invitePasteNothing);
  });

  return (
    <>
      <BrandInput
        label={label ?? strings.inviteWhoLabel}
        placeholder={strings.invitePlaceholder}
        value={value}
        onChangeText={onChangeText}
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.input}
      />
      <View aria-live="polite" style={styles.below}>
        {value.trim() === '' && (
          <TextButton title={strings.invitePaste} onPress={() => pasteInviteCode.submit()} />
        )}
        {inviter ? (
          <Typography variant="strong" color="success">{`✓ ${strings.invitedBy} ${inviter}`}</Typography>
        ) : null}
        {inviter === null && (
          <Typography variant="strong" color="redText">
            {strings.inviteCodeUnknown}
          </Typography>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  input: { marginBottom: 0 },
  // Keeps its height, so that the form stands still while the member types.
  below: { minHeight: MIN_TARGET, alignItems: 'flex-start', justifyContent: 'center' },
});
