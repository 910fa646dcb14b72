/*
 * Draws the top bar of the meeting: the title, a line of marks for head count, recording, lock and
 * captions, and two buttons. The marks follow the meeting record, the people and the captions
 * store, so the bar keeps no state of its own. Both buttons only report to the parent, which owns
 * the layout and decides what adding people does.
 */
import { isRecording } from '@/calls/meetings/MeetingRecord';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { Meet } from './Meet';
import type { Layout } from './Stage';
import { usePeople } from './usePeople';

interface Props {
  meet: Meet;
  layout: Layout;
  /**
   * Receives the layout to change to, not the present one. In the gallery the button shows a
   * single user and asks for 'speaker'; otherwise it shows a grid and asks for 'gallery'.
   */
  onLayout: (layout: Layout) => void;
  /**
   * Only fades the add button. A press still calls onAdd, so that the parent can explain why
   * adding is locked; disabling the button would silence that message.
   */
  mayAdd: boolean;
  onAdd: () => void;
}

export function MeetHeader({ meet, layout, onLayout, mayAdd, onAdd }: Props) {
  const strings = usePack(meetingStrings);
  const { meetTitle } = useStrings();
  const { people } = usePeople(meet);
  // Selects the one flag that the mark needs out of the captions state.
  const isTranscribed = useStore(meet.captions.state, ({ isActive }) => isActive);
  // An untitled meeting, whether its title is empty or absent, falls back to the common meetTitle
  // string.
  const { title, locked } = meet.meeting;
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title || meetTitle}
        </Text>
        <View style={styles.marks}>
          <Text style={styles.mark}>
            {people.length} {people.length === 1 ? strings.meetPerson : strings.meetPeople}
          </Text>
          {isRecording(meet.meeting) && (
            <Text style={[styles.mark, styles.rec]}>{strings.meetRecordingMark}</Text>
          )}
          {locked && (
            <View role="img" aria-label={strings.meetLockedMark}>
              <Icon name="lock" size={12} color={P.white} />
            </View>
          )}
          {isTranscribed && (
            <Text numberOfLines={1} style={[styles.mark, styles.captions]}>
              CC · {strings.meetCaptionsActive}
            </Text>
          )}
        </View>
      </View>
      <IconButton
        icon={layout === 'gallery' ? 'user' : 'grid'}
        label={strings.meetLayout}
        color={P.white}
        onPress={() => onLayout(layout === 'gallery' ? 'speaker' : 'gallery')}
      />
      <IconButton
        icon="user-plus"
        label={strings.meetAddPeople}
        color={P.white}
        onPress={onAdd}
        style={!mayAdd && styles.faded}
      />
    </View>
  );
}

/**
 * The height of 54 is also counted as TOP_BAND in InMeeting, which subtracts it from the stage. In
 * the line of marks the captions text may shrink, so a long translation is cut short rather than
 * pushing past the buttons.
 */
const styles = StyleSheet.create({
  header: { height: 54, flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 6 },
  texts: { flex: 1 },
  title: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 14,
    letterSpacing: 0.4,
    textTransform: 'uppercase',
    color: P.white,
  },
  marks: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { fontSize: 12, color: 'rgba(255,255,255,0.75)' },
  rec: {
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontFamily: fonts.InterBold,
    fontSize: 10,
    lineHeight: 16,
    color: P.white,
    backgroundColor: '#D32F2F',
  },
  captions: { flexShrink: 1 },
  faded: { opacity: 0.4 },
});
