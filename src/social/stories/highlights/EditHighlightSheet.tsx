/*
 * Edits a highlight's title, cover and the order and choice of its stories in a full-screen modal.
 * The edits live in a form from `useEdits`, and the rows, the title and the cover are derived from
 * it on each render. Saving sends the form and tells the rest of the app, while deletion is a
 * separate task that asks first. Both share one key and one error handler, and both close the
 * sheet through `onDone`.
 */
import { without } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useEdits } from '@/core/sending/useEdits';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { Form } from '@/ui/screen/Form';
import { leaveForm } from '@/ui/screen/leaveForm';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { MAX_TITLE_LENGTH, type Highlight } from './Highlight';
import { confirmDeletion, notifyHighlightsChanged, showHighlightError } from './highlightChanges';
import { saveHighlight, updateOf } from './highlightsApi';
import { HighlightStoryRow } from './HighlightStoryRow';
import { highlightStrings } from './highlightStrings';

/**
 * The inner splice runs first, so `to` counts in the list without the moved item: [a, b, c] from 0
 * to 1 becomes [b, c], then [b, a, c]. It works on a copy because the form's own array must not
 * change in place.
 */
function moved<Item>(items: Item[], from: number, to: number): Item[] {
  const result = [...items];
  result.splice(to, 0, ...result.splice(from, 1));
  return result;
}

interface Props {
  highlight: Highlight;
  onClose: () => void;
  /** Called before `onClose`. */
  onDeleted?: () => void;
}

/** Nothing reaches the server before "Save". */
export function EditHighlightSheet({ highlight, onClose, onDeleted }: Props) {
  const common = useStrings();
  const strings = usePack(highlightStrings);
  const insets = useSafeAreaInsets();
  // Names this highlight for the edits and for both tasks, so they all refer to the same thing.
  const what = ['highlight', highlight.id];
  const { form, change, merge, hear } = useEdits(what, updateOf(highlight));
  const { storyIds } = form;
  // Follows the order of the form's ids, not that of the highlight. An id without a story yields
  // an empty array, which `flatMap` drops.
  const stories = storyIds.flatMap((id) => highlight.stories.find((story) => story.id === id) ?? []);
  // Trimmed only for the check and for saving. The field shows the untrimmed text, or a space
  // could not be typed between two words.
  const title = form.title.trim();
  // A cover counts only while its story is still in the list. With [a, b, c] and cover b, removing
  // b gives null here although the form still holds b, and the list then marks its first row, a,
  // as the cover.
  const coverStoryId = storyIds.find((id) => id === form.coverStoryId) ?? null;

  const save = useSubmit(
    async () => {
      // One snapshot serves the request, `hear` and `merge`, so typing during the save cannot make
      // them work from different values.
      const typed = { title, storyIds, coverStoryId };
      await hear(
        typed,
        saveHighlight(highlight, typed, (newest) => merge(typed, newest)),
      );
      // Reached only when the save has succeeded, since a rejection leaves the task at the await
      // above.
      notifyHighlightsChanged();
    },
    { what, onError: showHighlightError, onDone: onClose },
  );

  // `onDeleted` runs only after a confirmed deletion, and inside the task, which puts it ahead of
  // `onDone`. The answer is returned so that `useSubmit` learns whether anything was deleted.
  const deletion = useSubmit(
    async () => {
      const isDeleted = await confirmDeletion(highlight);
      if (isDeleted) onDeleted?.();
      return isDeleted;
    },
    { what, onError: showHighlightError, onDone: onClose },
  );

  // The same pair goes to the form and to `leaveForm`, so a task added to the sheet belongs in
  // this list to be known to both.
  const sending = [save, deletion];
  // Serves the cancel button and the system's request to close the modal, so both ways out pass
  // through `leaveForm`.
  const leave = () => leaveForm(sending, onClose);

  return (
    <Modal animationType="slide" aria-label={strings.hlEdit} onRequestClose={leave}>
      <Form sending={sending} title={strings.hlEdit}>
        <View style={[brand.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
          <View style={styles.header}>
            <TextButton staysOpen title={strings.hlCancel} color={P.mute} onPress={leave} />
            <Typography role="heading" variant="heading" numberOfLines={1} center style={styles.title}>
              {strings.hlEdit}
            </Typography>
            <BrandHeaderAction
              title={common.save}
              disabled={!title}
              loading={save.busy}
              onPress={save.submit}
            />
          </View>
          <BrandField
            value={form.title}
            onChangeText={(typed) => change({ title: typed })}
            placeholder={strings.hlNamePh}
            accessibilityLabel={strings.hlRename}
            maxLength={MAX_TITLE_LENGTH}
            containerStyle={styles.gutter}
          />
          <FlashList
            data={stories}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.gutter}
            ListEmptyComponent={<EmptyState icon="star" title={strings.hlEmpty} />}
            renderItem={({ item, index }) => (
              <HighlightStoryRow
                story={item}
                isCover={coverStoryId ? item.id === coverStoryId : index === 0}
                isFirst={index === 0}
                isLast={index === stories.length - 1}
                onSetCover={() => change({ coverStoryId: item.id })}
                onMove={(by) => change({ storyIds: moved(storyIds, index, index + by) })}
                onRemove={() => change({ storyIds: without(storyIds, item.id) })}
              />
            )}
          />
          <ScreenFooter>
            <BrandButton variant="danger" icon="trash-2" title={strings.hlDelete} onPress={deletion.submit} />
          </ScreenFooter>
        </View>
      </Form>
    </Modal>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  title: { flex: 1, textTransform: 'uppercase' },
  gutter: { paddingHorizontal: 16 },
});
