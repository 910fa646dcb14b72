/*
 * Offers in an action sheet what can be done to one member of a group: admin rights, mute, text
 * only, removal and ban. A choice closes the sheet and then calls acts, which does the work. A new
 * mute takes a second step in the same sheet, where its length is picked. Whether the member may
 * be acted on at all is for the caller to decide; here only the choice of rows differs.
 */
import { useState } from 'react';

import { groupStrings } from '@/chat/groups/groupStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { GroupSeat } from './groupSeats';
import { nameOf } from './SeatRow';
import type { SeatActs } from './useSeatActs';

/**
 * In seconds, as mute takes them: a day is 24 * 3600 = 86400, and the week below is 7 * 86400 =
 * 604800.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;

interface Props {
  seat: GroupSeat;
  /**
   * Speaks of the member in the seat, not of the one who is signed in.
   */
  isAdmin: boolean;
  /** Whether the signed-in member owns the group, who alone names admins. */
  isOwner: boolean;
  acts: SeatActs;
  onClose: () => void;
}

export function SeatActions({ seat, isAdmin, isOwner, acts, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  // The caller unmounts this component once onClose has cleared its target, so whatever must
  // outlast the sheet, such as the busy state, belongs to acts and not here.
  const { closeThen, props } = useMountedSheet(onClose);
  const [isMuting, setMuting] = useState(false);
  // What holds for the member now. It decides whether a row offers to set a restriction or to lift
  // it.
  const { mutedUntil, textOnly } = seat.restriction;
  // 0 lifts a mute, 'forever' sets one without an end, and any other number sets one for that many
  // seconds. The change names only mute and says nothing about textOnly.
  const mute = (seconds: number | 'forever') => closeThen(() => acts.restrict(seat, { mute: seconds }));

  const muting = (
    <>
      <Typography color="mute" style={styles.note}>
        {strings.gpMuteSub}
      </Typography>
      <BrandSheetRow icon="clock" label={strings.gpMute1h} onPress={() => mute(HOUR)} />
      <BrandSheetRow icon="clock" label={strings.gpMute1d} onPress={() => mute(DAY)} />
      <BrandSheetRow last icon="clock" label={strings.gpMute1w} onPress={() => mute(7 * DAY)} />
    </>
  );
  const forGood = (
    <BrandSheetRow danger last icon="slash" label={strings.gpMuteForever} onPress={() => mute('forever')} />
  );
  // The lengths take the place of the first rows while the sheet stays open, as both steps use the
  // same props.
  if (isMuting)
    return (
      <BrandActionSheet {...props} eyebrow={strings.gpMute} cancelLabel={common.cancel} danger={forGood}>
        {muting}
      </BrandActionSheet>
    );

  // Admins get no rows for mute and text only, which makes the admin row the last one for them;
  // hence last={isAdmin}. Lifting a mute needs no length, so it goes out at once with 0, while
  // setting one only moves to the second step.
  return (
    <BrandActionSheet
      {...props}
      eyebrow={nameOf(seat.user)}
      cancelLabel={common.cancel}
      danger={
        <>
          <BrandSheetRow
            danger
            icon="user-minus"
            label={strings.chatRemoveMember}
            onPress={() => closeThen(() => acts.remove(seat))}
          />
          <BrandSheetRow
            danger
            last
            icon="slash"
            label={strings.gpBan}
            onPress={() => closeThen(() => acts.ban(seat))}
          />
        </>
      }
    >
      {isOwner && (
        <BrandSheetRow
          icon="shield"
          label={isAdmin ? strings.chatRemoveAdmin : strings.chatMakeAdmin}
          last={isAdmin}
          onPress={() => closeThen(() => acts.setAdmin(seat, !isAdmin))}
        />
      )}
      {!isAdmin && (
        <>
          <BrandSheetRow
            icon={mutedUntil ? 'volume-2' : 'volume-x'}
            label={mutedUntil ? strings.gpUnmute : strings.gpMute}
            onPress={() => (mutedUntil ? mute(0) : setMuting(true))}
          />
          <BrandSheetRow
            last
            icon={textOnly ? 'image' : 'type'}
            label={textOnly ? strings.gpAllowMedia : strings.gpTextOnly}
            onPress={() => closeThen(() => acts.restrict(seat, { textOnly: !textOnly }))}
          />
        </>
      )}
    </BrandActionSheet>
  );
}

const styles = StyleSheet.create({ note: { paddingTop: 12 } });
