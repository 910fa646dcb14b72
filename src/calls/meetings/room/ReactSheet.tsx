/*
 * Shows the REACTIONS as a row of large buttons and sends the chosen one through talk. The list is
 * shared with the talk module, so a new reaction appears here without a change.
 */
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { REACTIONS } from '@/calls/meetings/talk/createMeetTalk';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { Meet } from './Meet';

interface Props extends Pick<Meet, 'talk'> {
  sheet: { visible: boolean; onClose: () => void; onHidden: () => void };
}

export function ReactSheet({ talk, sheet }: Props) {
  const strings = usePack(meetingStrings);
  return (
    <Sheet {...sheet} label={strings.meetReact}>
      <View style={styles.row}>
        {REACTIONS.map((emoji) => (
          <Touchable
            key={emoji}
            accessibilityLabel={emoji}
            style={styles.choice}
            onPress={() => {
              // Closes before sending, so the sheet does not wait for the reaction to go out. One
              // press sends one reaction.
              sheet.onClose();
              // The emoji itself is what is sent; it also serves as key and accessibility label,
              // so the entries must be unique.
              talk.react(emoji);
            }}
          >
            <Text style={styles.emoji}>{emoji}</Text>
          </Touchable>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 12 },
  choice: { minWidth: 48, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 34 },
});
