/*
 * Runs the ticket form: it lays typed text over prefilled values, checks that each field has text,
 * and sends the ticket with its attachments. Fields and files are kept under the same key, so both
 * can be restored when the screen is opened again. Success sets `ticket`, which makes Getintouch
 * show the thanks; a failure becomes a toast.
 */
import { mapValues } from 'es-toolkit';
import { useState } from 'react';

import { useOwnAddress } from '@/accounts/profile/useOwnAddress';
import { joinNames } from '@/core/format/names';
import { readFailure } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { User } from '@/core/user/User';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { deviceInfo } from '@/platform/deviceInfo';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { sendTicket, type TicketFields, UPLOAD_FAILED } from './supportApi';
import { ticketStrings } from './ticketStrings';
import { useAttachments } from './useAttachments';

/**
 * `||` lets an empty name fall through to the next source: joined names, then fullName, then
 * username, then ''. The device text uses the API level and falls back to the OS version when
 * there is none.
 */
const firstFields = (user: User | null | undefined, email: string): TicketFields => ({
  username: joinNames(user) || user?.fullName || user?.username || '',
  email,
  device: `Android · android ${deviceInfo.apiLevel ?? deviceInfo.osVersion}`,
  topic: '',
  message: '',
});

/**
 * The typed fields, the attachments and the send all refer to this one key and have to keep
 * sharing it.
 */
const WHAT = ['ticket'];

export type TicketFormState = ReturnType<typeof useTicketForm>;

export function useTicketForm() {
  const strings = usePack(ticketStrings);
  const user = useCurrentUser();
  const email = useOwnAddress();
  const first = firstFields(user, email);
  const [typed, setTyped] = useTyped<Partial<TicketFields>>(WHAT, {}, 'fields', first);
  // `typed` holds just the fields the member has changed. As the merge is done on each render,
  // profile data that arrives late still fills the untouched ones.
  const fields = { ...first, ...typed };
  const { fieldNeeded } = useStrings();
  // Text made of spaces alone counts as missing, in line with the trimming in sendTicket.
  const problems = useFieldProblems(mapValues(fields, (text) => (text.trim() ? undefined : fieldNeeded)));
  const attachments = useAttachments(WHAT);
  /** Set once the ticket is filed. */
  const [ticket, setTicket] = useState<string>();

  // Two known failures have their own text: UPLOAD_FAILED, thrown while attachments are uploaded,
  // and TOO_MANY_REQUESTS. For others the text comes from outcomeText, which is handed the general
  // message.
  function tellFailure(error: unknown) {
    const known = { [UPLOAD_FAILED]: strings.supportUploadFailed, TOO_MANY_REQUESTS: strings.supportTooMany };
    toast.show(
      lookUp(known, readFailure(error).message) ?? outcomeText(error, strings.supportSendFailed),
      toast.LONG,
    );
  }

  // When the check fails, sendTicket is not called. `after` makes a press during a pick wait for
  // it to finish, so that a video still being fetched goes out with the ticket.
  const sending = useSubmit(async () => problems.check() && sendTicket(fields, attachments.files), {
    what: WHAT,
    after: [attachments.picking],
    mayRepeat,
    onError: tellFailure,
    onDone: setTicket,
  });

  return {
    fields,
    problems,
    // Building on `now` rather than on `typed` keeps two quick changes to different fields from
    // undoing each other.
    setField: (name: keyof TicketFields, text: string) => setTyped((now) => ({ ...now, [name]: text })),
    attachments,
    ticket,
    sending,
    handleContactUsPress: sending.submit,
  };
}
