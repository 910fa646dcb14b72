/*
 * Draws the composer of the comments sheet around the draft that `thread` holds: the emoji row,
 * the field and the send button all work on that one text. Photos, GIFs and recordings go through
 * `useSendMedia` instead, and `useVoiceTake` hands its finished recording over to it. The state of
 * both paths decides whether the field ends in a send button or in the media buttons, and whether
 * a voice bar takes the place of the input.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { commentStrings } from '@/social/comments/commentStrings';
import { GifPicker } from '@/social/comments/gif/GifPicker';
import type { CommentThread } from '@/social/comments/useCommentThread';
import { UnsentVoiceBar } from '@/social/comments/voice/UnsentVoiceBar';
import { useVoiceTake } from '@/social/comments/voice/useVoiceTake';
import { VoiceRecorderBar } from '@/social/comments/voice/VoiceRecorderBar';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CommentField } from './CommentField';
import { QuickEmojis } from './QuickEmojis';
import { UnsentPhoto } from './UnsentPhoto';
import { showPostFailure, useSendMedia } from './useSendMedia';
import { useSendText } from './useSendText';

/** The composer of the comments sheet: text, emojis, a photo, a GIF or a recording. */
export function CommentComposerBar({ thread }: { thread: CommentThread }) {
  const common = useStrings();
  const strings = usePack(commentStrings);
  // The text is needed here because a quick emoji is added to the end of all of it, wherever the
  // cursor stands: "Hi" and "🔥" become "Hi🔥".
  const { text, editing } = useStore(thread.draft.state);
  const send = useSendText(thread, { onPostFailed: showPostFailure });
  const media = useSendMedia(thread);
  // Has to come after `media`, whose `sendVoice` receives the finished take.
  const voice = useVoiceTake(media.sendVoice);
  const gifs = useSheet();

  function voiceBar() {
    // A take in progress comes first, even during an edit, so its controls to finish or cancel
    // stay within reach.
    if (voice.take)
      return <VoiceRecorderBar take={voice.take} onDone={voice.finish} onCancel={voice.cancel} />;
    // An unsent recording gives way to an edit, because its bar would cover the input that holds
    // the edited text. `undefined` makes `CommentField` draw its usual input and buttons.
    return media.unsentVoice && !editing ? <UnsentVoiceBar {...media.unsentVoice} /> : undefined;
  }

  // Spaces alone do not count as text, so the media buttons stay. An edit keeps the send button
  // even when its text has been emptied, and so does media on its way, since that button shows the
  // progress.
  return (
    <View style={styles.composer}>
      <QuickEmojis onPick={(emoji) => thread.draft.setText(text + emoji)} />
      <View style={styles.gutter}>
        {media.unsentPhotos.map((photo) => (
          <UnsentPhoto key={photo.uri} {...photo} />
        ))}
        <CommentField draft={thread.draft} replacement={voiceBar()}>
          {media.busy || text.trim() || editing ? (
            <IconButton
              icon="send"
              label={media.busy ? strings.sending : common.send}
              variant="primary"
              size={18}
              loading={media.busy || send.busy}
              onPress={send.submit}
            />
          ) : (
            <>
              <IconButton
                icon="image"
                label={strings.cphAddPhoto}
                size={20}
                color={P.mute}
                onPress={media.sendPhoto}
              />
              <Touchable
                accessibilityLabel={strings.addGif}
                hitSlop={6}
                onPress={gifs.open}
                style={styles.gif}
              >
                <Text style={styles.gifLabel}>GIF</Text>
              </Touchable>
              <IconButton
                icon="mic"
                label={strings.recordVoice}
                size={20}
                color={P.mute}
                onPress={voice.start}
              />
            </>
          )}
        </CommentField>
      </View>
      <GifPicker
        visible={gifs.visible}
        onClose={gifs.close}
        onPick={(gif) => {
          // The picker closes at once, and `sendGif` is not awaited, so a slow request does not
          // hold it open.
          gifs.close();
          media.sendGif(gif);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { borderTopWidth: 1, borderTopColor: P.line },
  gutter: { paddingHorizontal: 12 },
  gif: { height: 44, justifyContent: 'center', paddingHorizontal: 4 },
  gifLabel: { fontFamily: fonts.PoppinsBold, fontSize: 13, color: P.mute },
});
