/*
 * Fits the general sheet for adding people to a call: it supplies the call's wording, loads
 * candidates and submits the chosen ids for `callId`. Visibility and the closing callbacks pass
 * straight through from the parent.
 */
import { type AddPeopleLabels, AddPeopleSheet } from '@/calls/people/AddPeopleSheet';
import { codeText } from '@/core/http/codeText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';

import { addToCall, getAddCandidates } from './callApi';
import { callStrings } from './callStrings';

/**
 * Passed to the sheet as `max`, its limit on people to add.
 */
const MAX_CALL_ADD = 7;

/**
 * Maps the server's refusal codes to keys of `callStrings`. When `codeText` finds no text for an
 * error, the sheet shows the general `callAddFailed`.
 */
const REFUSALS = {
  CALL_FULL: 'callAddFull',
  CALL_ADD_RATE_LIMIT: 'callAddRateLimit',
  CALL_ADD_TOO_MANY: 'callAddMax',
  CALL_NOT_PARTICIPANT: 'callAddNotParticipant',
  CALL_NOT_ACTIVE: 'callAddNotActive',
  CALL_ENDED: 'callEnded',
} as const;

/** Adds people to the call that is under way. */
export function CallAddSheet({
  callId,
  ...sheet
}: {
  callId: string;
  visible: boolean;
  onClose: () => void;
  onHidden: () => void;
}) {
  const common = useStrings();
  const strings = usePack(callStrings);
  const labels: AddPeopleLabels = {
    title: strings.callAddTitle,
    invited: strings.callAddAdded,
    action: common.add,
    actionN: strings.callAddActionN,
    max: strings.callAddMax,
    sentOne: strings.callAddSentOne,
    sent: strings.callAddSent,
    none: strings.callAddNone,
  };
  return (
    <AddPeopleSheet
      {...sheet}
      reloadKey={callId}
      max={MAX_CALL_ADD}
      labels={labels}
      load={(query) => getAddCandidates(callId, query)}
      submit={(userIds) => addToCall(callId, userIds)}
      errorText={(error) => codeText(error, strings, REFUSALS, 'within') ?? strings.callAddFailed}
    />
  );
}
