/*
 * Shows the chat of a meeting in a sheet, with the entries above and the field for a new one in
 * the footer. Entries, draft and sending all belong to talk, which the parts of the sheet share;
 * they only draw its stores and call its methods. While the list is mounted it reports the chat as
 * open.
 */
import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { MAX_TEXT_LENGTH, type MeetChatEntry } from '@/calls/meetings/talk/createMeetTalk';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { IconButton } from '@/ui/buttons/IconButton';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { ScrollView, StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import type { Meet } from './Meet';

interface Props extends Pick<Meet, 'talk'> {
  sheet: { visible: boolean; onClose: () => void; onHidden: () => void };
}

/**
 * The sheet's own scrolling is off because Entries brings a ScrollView. The composer stands in the
 * footer, so it stays in place while the entries scroll.
 */
export function ChatSheet({ talk, sheet }: Props) {
  const strings = usePack(meetingStrings);
  return (
    <Sheet {...sheet} title={strings.meetChat} height="72%" scroll={false} footer={<Composer talk={talk} />}>
      <Entries talk={talk} />
    </Sheet>
  );
}

function Entries({ talk }: Pick<Meet, 'talk'>) {
  const strings = usePack(meetingStrings);
  const entries = useStore(talk.chat);
  // Used to scroll to the end whenever the height of the content changes, so the newest entry
  // comes into view both on opening and when one is added.
  const list = useRef<ScrollViewInstance>(null);
  // Taken out of talk so that the effect depends on this function alone and does not run again for
  // a new talk object with the same function.
  const { setChatOpen } = talk;

  // Runs for an empty chat too, since it stands before the early return. The cleanup reports the
  // chat as closed when the list unmounts.
  useEffect(() => {
    setChatOpen(true);
    return () => setChatOpen(false);
  }, [setChatOpen]);

  if (entries.length === 0) return <EmptyState icon="message-circle" title={strings.meetChatEmpty} />;
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.entries}
      onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
    >
      {entries.map((entry) => (
        <Entry key={entry.id} entry={entry} />
      ))}
    </ScrollView>
  );
}

/**
 * The member's own entries are headed by the word for you, while the avatar still gets the real
 * name.
 */
function Entry({ entry }: { entry: MeetChatEntry }) {
  const strings = usePack(meetingStrings);
  const { name, avatarUrl, text, me } = entry;
  return (
    <View style={styles.entry}>
      <InitialAvatar uri={avatarUrl} name={name} size={32} />
      <View style={styles.texts}>
        <Typography variant="caption" color="mute">
          {me ? strings.meetYou : name}
        </Typography>
        <Text selectable>{text}</Text>
      </View>
    </View>
  );
}

function Composer({ talk }: Pick<Meet, 'talk'>) {
  const common = useStrings();
  const strings = usePack(meetingStrings);
  // The draft lives in talk and not in this component, so it is not lost just because the sheet
  // unmounts.
  const draft = useStore(talk.draft);
  // Shared by the button and the keyboard's send key. A failed sending ends in a toast here, so no
  // rejection is left unhandled.
  const submit = () => void talk.submitChat().catch(() => toast.show(strings.meetActionFailed));
  return (
    <View style={styles.composer}>
      <TextInput
        multiline
        rows={1}
        submitBehavior="submit"
        returnKeyType="send"
        maxLength={MAX_TEXT_LENGTH}
        value={draft}
        onChangeText={talk.draft.set}
        onSubmitEditing={submit}
        placeholder={strings.meetChatPlaceholder}
        style={styles.input}
      />
      <IconButton
        icon="send"
        variant="primary"
        label={common.send}
        disabled={!draft.trim()}
        onPress={submit}
      />
    </View>
  );
}

/**
 * The field is a pill at one line: its radius of 22 is half of the least height of 44. It grows
 * with the text up to 120 and scrolls inside from there.
 */
const styles = StyleSheet.create({
  entries: { gap: 14, padding: 16 },
  entry: { flexDirection: 'row', gap: 10 },
  texts: { flex: 1 },
  composer: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  input: {
    flex: 1,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 16,
    paddingVertical: 11,
    borderRadius: 22,
    fontSize: 15,
    backgroundColor: P.surfaceAlt,
  },
});
