/*
 * Draws the input of a stored chat from the four stores of a draft: text, edit, upload progress
 * and unsent files. It holds no state of its own, so every change goes through the draft and comes
 * back by way of the stores. While an edit is open, it takes the place of the new message: the
 * field shows the edited text, the attach button is disabled and the unsent files are hidden, all
 * of which return when the edit ends.
 */
import { without } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { quoteLabel } from '@/chat/core/quoteLabel';
import { captionOf } from '@/chat/direct/bubbles/bubbleRules';
import { directStrings } from '@/chat/direct/directStrings';
import { plainMentions } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { growsWithText } from '@/platform/inputContent';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { ProgressRing } from '@/ui/states/ProgressRing';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AttachMenu } from './AttachMenu';
import type { Draft, Outbox } from './createDraft';

interface BannerProps {
  title: string;
  text: string;
  onClose: () => void;
}

/**
 * An empty text leaves out the second line, and mentions are shown in their plain form.
 */
function Banner({ title, text, onClose }: BannerProps) {
  const strings = useStrings();
  return (
    <View style={styles.banner}>
      <View style={styles.bannerTexts}>
        <Typography variant="strong" color="accent">
          {title}
        </Typography>
        {text ? (
          <Typography variant="caption" numberOfLines={3}>
            {plainMentions(text)}
          </Typography>
        ) : null}
      </View>
      <IconButton icon="x" label={strings.cancel} size={18} onPress={onClose} />
    </View>
  );
}

export function DraftComposer({ draft, outbox }: { draft: Draft; outbox: Outbox }) {
  const common = useStrings();
  const strings = usePack(directStrings);
  const { bottom } = useSafeAreaInsets();
  const text = useStore(draft.text);
  const edit = useStore(draft.edit);
  const progress = useStore(draft.progress);
  const unsent = useStore(draft.unsent);
  // An edit may clear the text only if attachments remain: two spaces and no attachment give true,
  // the same with one photo gives false. This concerns edits alone, so the send button stays
  // enabled for an empty new message.
  const wouldEmpty = edit !== null && !edit.text.trim() && edit.message.attachments.length === 0;

  // A progress of 0 still means that an upload is running, hence the comparison with null. The
  // ring then replaces the attach button, so no further file can be picked until it is over.
  // Closing the banner of an edit ends the edit, whereas closing that of a file takes just this
  // file out of the unsent ones.
  return (
    <View style={[styles.composer, { paddingBottom: bottom + 8 }]}>
      {progress === null ? (
        <AttachMenu disabled={edit !== null} onPick={(source) => void draft.attach(outbox, source)} />
      ) : (
        <ProgressRing progress={progress} label={strings.uploading} />
      )}
      <View style={styles.box}>
        {edit && (
          <Banner
            title={common.edit}
            text={captionOf(edit.message.message, edit.message.attachments.length > 0)}
            onClose={draft.endEditing}
          />
        )}
        {(edit ? [] : unsent).map((attachment) => (
          <Banner
            key={attachment.file.uri}
            title={quoteLabel({ content: '', mediaType: attachment.type }, common)}
            text={attachment.file.name}
            onClose={() => draft.unsent.update((files) => without(files, attachment))}
          />
        ))}
        <TextInput
          multiline
          isKept
          value={edit ? edit.text : text}
          onChangeText={draft.type}
          aria-label={strings.type_message}
          placeholder={strings.type_message}
          placeholderTextColor={P.mute}
          style={[styles.input, growsWithText]}
        />
      </View>
      <IconButton
        // Another button, so that the second tap on the one that saves an edit sends no half-written message.
        key={edit?.message.id}
        variant="primary"
        icon={edit ? 'check' : 'send'}
        label={common.send}
        size={20}
        disabled={wouldEmpty}
        onPress={() => void draft.submit(outbox)}
      />
    </View>
  );
}

/**
 * One line of text fills the minimum height exactly: 22 for the line and twice 11 for the padding
 * make 44. The box's radius of 22 is half of that, which gives round ends. At 120 the field stops
 * growing, after a little more than four lines.
 */
const styles = StyleSheet.create({
  composer: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8, backgroundColor: P.surface },
  box: { flex: 1, borderRadius: 22, backgroundColor: P.surfaceAlt },
  input: {
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 16,
    paddingVertical: 11,
    fontSize: 15,
    lineHeight: 22,
    color: P.ink,
  },
  banner: { flexDirection: 'row', paddingStart: 16, borderBottomWidth: 1, borderColor: P.line },
  bannerTexts: { flex: 1, paddingVertical: 8 },
});
