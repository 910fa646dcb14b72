/*
 * Draws a form in which a member names an inviter, and draws nothing until the loaded status says
 * `canSet`. The typed text is parsed into a code on each render. Submitting saves that code, puts
 * the answer in place of the loaded status and then tells the parent through `onLinked`. A refusal
 * becomes a toast, and a final one also reloads the status, which decides whether the card stays.
 */
import { InviteField } from '@/accounts/signIn/signUp/InviteField';
import { useInviteText } from '@/accounts/signIn/signUp/useInviteText';
import { sectionTag } from '@/config/buildSwitches';
import { phoneDate } from '@/core/format/phoneDates';
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { parseInviteCodeFromText } from '@/core/referral/parseRefCode';
import { clearPendingRefCode } from '@/core/referral/pendingRefCode';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { fetchInviter, saveInviter } from './inviter';
import { inviterStrings } from './inviterStrings';

const ERRORS = {
  INVITE_CODE_REQUIRED: 'inviterErrRequired',
  INVITE_CODE_NOT_FOUND: 'inviterErrNotFound',
  INVITE_SELF: 'inviterErrSelf',
  INVITE_CYCLE: 'inviterErrCycle',
  INVITER_ALREADY_SET: 'inviterErrAlready',
  INVITER_WINDOW_EXPIRED: 'inviterErrExpired',
} as const;

/** After these the member may no longer choose. */
const FINAL = new Set(['INVITER_ALREADY_SET', 'INVITER_WINDOW_EXPIRED']);

/** Lets a member who joined without a link name who invited them, while the server allows it. */
export function InviterPromptCard({ onLinked }: { onLinked: () => void }) {
  const strings = usePack(inviterStrings);
  const status = useLoad(['inviter'], fetchInviter);
  const [text, setText] = useInviteText();
  const code = parseInviteCodeFromText(text);

  const saving = useSubmit(
    async () => {
      // The button is disabled without a code. This check covers a submit that comes another way,
      // and narrows `code` for the calls below.
      if (!code) {
        toast.show(strings.inviterErrRequired, toast.LONG);
        return false;
      }
      const saved = await saveInviter(code);
      // The answer replaces the loaded status, so a `canSet` of false hides the card without
      // another request.
      status.update(() => saved);
      // Comes after the save on purpose: if `saveInviter` throws, the pending code is still there
      // for another try.
      await clearPendingRefCode();
      toast.show(fill(strings.inviterSaved, { name: saved.inviterName ?? code }), toast.LONG);
      onLinked();
      return true;
    },
    {
      what: ['inviter'],
      onError: (error) => {
        // The code comes as the message, beside an `error` that may only name the status.
        const { serverMessage: refusal = '' } = readFailure(error);
        toast.show(codeText(refusal, strings, ERRORS) ?? strings.inviterErrGeneric, toast.LONG);
        // A failure without a server message gives an empty `refusal`, which is not in `FINAL`, so
        // the form stays as it is.
        if (FINAL.has(refusal)) void status.reload();
      },
    },
  );

  // Also covers the time before the status has loaded, when there is no data yet.
  if (!status.data?.canSet) return null;
  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {sectionTag(strings.inviterTag)}
      </Typography>
      <AntonText role="heading" size={22}>
        {strings.inviterTitle}
      </AntonText>
      <Typography color="mute">
        {fill(strings.inviterHint, { date: status.data.setUntil ? phoneDate(status.data.setUntil) : '' })}
      </Typography>
      <Form sending={saving} title={strings.inviterTitle}>
        <InviteField label={strings.inviteWhoLabel} value={text} onChangeText={setText} />
        <BrandButton
          title={strings.inviterConfirm}
          disabled={!code}
          loading={saving.busy}
          onPress={() => saving.submit()}
        />
      </Form>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
