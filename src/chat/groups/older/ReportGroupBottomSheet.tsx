/*
 * Asks the member why a group is being reported and sends the reason of the button pressed. A
 * press passes its label to the submit action, which awaits the report, then closes the sheet and
 * shows a thank-you toast. The sheet keeps no state of its own: its parent decides whether it is
 * visible, and `busy` from the submit hook turns the reasons off.
 */
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { reportTarget } from '@/social/safety/safetyApi';
import { safetyStrings } from '@/social/safety/safetyStrings';
import { reportOf } from '@/social/safety/useSafetyFlow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { fixedGroupStrings } from './olderGroupStrings';

interface Props {
  isVisible: boolean;
  room: RoomDetail;
  onClose: () => void;
}

export function ReportGroupBottomSheet({ isVisible, room, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(fixedGroupStrings);
  const { safetyThanks } = usePack(safetyStrings);
  // Closing and thanking wait for `reportTarget`. If it rejects, both are skipped and `onError`
  // shows a toast instead, so the sheet is still there to try again from.
  const { submit: report, busy } = useSubmit(
    async (reason: string) => {
      const { id, name, avatar, description } = room;
      await reportTarget({ kind: 'group', id, name, avatar, description }, reason, '');
      onClose();
      toast.show(safetyThanks);
    },
    {
      what: reportOf({ kind: 'group', id: room.id }),
      mayRepeat,
      onError: (error) => toast.show(outcomeText(error, common.chatSettingFailed)),
    },
  );

  // The label on a button is also the reason that is sent, so rewording a label changes what is
  // reported. Cancel stays usable while a report is under way.
  return (
    <Sheet visible={isVisible} closeOnBackdrop={false} label={common.report} onClose={onClose}>
      <View style={styles.reasons}>
        <BrandButton
          variant="danger"
          title={strings.childSafety}
          disabled={busy}
          onPress={() => report(strings.childSafety)}
        />
        {[strings.harassment, strings.offensive, strings.spam].map((reason) => (
          <BrandButton
            key={reason}
            variant="ghost"
            title={reason}
            disabled={busy}
            onPress={() => report(reason)}
          />
        ))}
        <BrandButton title={strings.cancel} onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ reasons: { gap: 10, paddingBottom: 24 } });
