/*
 * Lets a member pick how long a chat's messages stay. A choice closes the sheet and goes to
 * `changeEphemeral`, which notes it in `roomChanges` while `roomChoices.ephemeral` sends it. The
 * checked option is read from `room.ephemeralSeconds`, so no choice is stored in the sheet.
 */
import { EPHEMERAL_CHOICES, ephemeralLabel } from '@/chat/core/ephemeralLabel';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { readFailure } from '@/core/http/readFailure';
import { getPack, usePack } from '@/i18n/usePack';
import { getStrings, useStrings } from '@/i18n/useStrings';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { infoStrings } from './infoStrings';
import { roomChanges } from './roomChanges';
import { roomChoices } from './roomChoices';

/** Shows the new duration at once. When it is refused, the last one that the server took comes back. */
export async function changeEphemeral(roomId: string, seconds: number): Promise<void> {
  try {
    await roomChanges.attempt(roomId, { ephemeralSeconds: seconds }, () =>
      roomChoices.ephemeral.choose(roomId, seconds),
    );
  } catch (error) {
    // The server's wording tells this refusal from others. The match is case-sensitive, and a
    // failure without a message gives undefined, which leads to the general text.
    const isForAdmins = readFailure(error).serverMessage?.includes('admin');
    // `getPack` and `getStrings` are used because hooks cannot run outside a component.
    toast.show(isForAdmins ? getPack(infoStrings).chatEphemeralAdminsOnly : getStrings().chatSettingFailed);
  }
}

export function EphemeralSheet({ sheet, room }: { sheet: ReturnType<typeof useSheet>; room: RoomDetail }) {
  const common = useStrings();
  const strings = usePack(infoStrings);

  function choose(seconds: number) {
    // Closes without waiting for the answer. The promise can be dropped, since `changeEphemeral`
    // catches a refusal and reports it by toast.
    sheet.close();
    void changeEphemeral(room.id, seconds);
  }

  return (
    <Sheet {...sheet.props} title={strings.ephemeral}>
      <Typography color="mute">{strings.ephemeralSub}</Typography>
      <View role="radiogroup" aria-label={strings.ephemeral} style={styles.choices}>
        {EPHEMERAL_CHOICES.map(({ seconds }) => (
          <Checkbox
            key={seconds}
            radio
            label={ephemeralLabel(seconds, common)}
            checked={seconds === room.ephemeralSeconds}
            onChange={() => choose(seconds)}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ choices: { gap: 4, paddingVertical: 12 } });
