import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { codeText } from '@/core/http/codeText';
import { usePack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

const REFUSALS = { MEETING_RECORDING_UNAVAILABLE: 'meetRecordingUnavailable' } as const;

/** Asks the service for something that hosts may do, and says how it went. */
export function useAdminCall() {
  const strings = usePack(meetingStrings);
  return (request: Promise<unknown>, success?: string) =>
    void request.then(
      () => success && toast.show(success),
      (error: unknown) => toast.show(codeText(error, strings, REFUSALS) ?? strings.meetActionFailed),
    );
}
