/*
 * Shows the photos and videos waiting in the composer as a row of thumbnails, with buttons to edit
 * or draw on the selected photo. It keeps no state of its own: taps call the room's tray, whose
 * store holds the items and the selected slot, and the change comes back through useStore. Editing
 * and drawing are opened elsewhere.
 */
import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { BRAND } from '@/chat/core/BRAND';
import { openEditor } from '@/chat/room/attachments/attachActions';
import type { Room } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { VideoStill } from '@/components/video/VideoStill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

function Pill({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Touchable aria-label={label} hitSlop={6} onPress={onPress} style={styles.pill}>
      <Icon name={icon} size={14} color={P.onYellow} />
      <Text style={styles.pillText}>{label}</Text>
    </Touchable>
  );
}

export function MediaTray({ room }: { room: Room }) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { items, activeSlot } = useStore(room.tray.state);
  // This is undefined for an empty tray, where activeSlot is 0, hence the check below. After a
  // removal the tray clamps the slot: with three items and slot 2 selected, taking one out selects
  // slot 1.
  const active = items[activeSlot];

  // The slot is part of the key because one file may be in the tray twice. It also means that
  // items behind a removed one get new keys ("mug.jpg 1" becomes "mug.jpg 0") and are mounted
  // anew, so they can't carry local state across a removal. The remove button lies beside the
  // thumbnail's Touchable, not in it, so that removing doesn't also select.
  return (
    <View>
      <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.row}>
        {items.map(({ path, isVideo }, slot) => (
          <View key={`${path} ${slot}`}>
            <Touchable
              aria-label={`${isVideo ? common.chatVideo : common.chatPhoto} ${slot + 1}`}
              selected={slot === activeSlot}
              onPress={() => room.tray.select(slot)}
              style={[styles.slot, slot === activeSlot && styles.active]}
            >
              {isVideo ? (
                <VideoStill uri={path} style={styles.picture} />
              ) : (
                <UIImage source={{ uri: path }} style={styles.picture} />
              )}
              {isVideo && <PlayBadge size={26} />}
            </Touchable>
            <Touchable
              aria-label={common.remove}
              hitSlop={8}
              onPress={() => room.tray.remove(slot)}
              style={styles.remove}
            >
              <Icon name="x" size={14} color={P.white} />
            </Touchable>
          </View>
        ))}
      </ScrollView>
      {active && !active.isVideo && (
        <View style={styles.row}>
          <Pill icon="sliders" label={common.edit} onPress={() => openEditor(room, active)} />
          <Pill
            icon="edit-3"
            label={strings.draw}
            onPress={() => room.panel.set({ kind: 'draw', uri: active.path })}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Each slot has a border, transparent until selected, so that selecting changes a colour and moves
 * nothing. Its radius of 14 is the picture's 10 plus 2 of padding and 2 of border. The remove
 * button is 14 + 2 × 5 = 24 wide, a circle at radius 12, and its hitSlop of 8 makes that 40 to the
 * finger.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingTop: 10 },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
    borderWidth: 2,
    borderRadius: 14,
    borderColor: 'transparent',
  },
  active: { borderColor: BRAND.yellow },
  picture: { width: 72, height: 72, borderRadius: 10, overflow: 'hidden' },
  remove: {
    position: 'absolute',
    top: -4,
    end: -4,
    padding: 5,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  pill: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: BRAND.yellow,
  },
  pillText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.onYellow },
});
