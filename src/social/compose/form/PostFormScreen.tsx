/*
 * Connects one draft to its inputs: `fields` is read for drawing, edits go back through `form`,
 * and the store behind it then yields new `fields`. Three sheets, for the time, the place and the
 * preview, are opened from the footer and live beside the form. Posting starts in the footer or in
 * the preview and passes through `submit`, which checks a chosen time before calling `onSubmit`.
 * Sending the post is left to the caller.
 */
import type { ReactNode } from 'react';

import { plainText } from '@/core/format/mentions';
import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import type { Sending } from '@/lib/useSubmit';
import { PlacePicker } from '@/maps/places/PlacePicker';
import { FansAccessRow } from '@/social/compose/access/FansAccessRow';
import { composeStrings } from '@/social/compose/composeStrings';
import { MediaCarousel } from '@/social/compose/media/MediaCarousel';
import { PostPreviewModal } from '@/social/compose/preview/PostPreviewModal';
import { ScheduleSheet } from '@/social/compose/schedule/ScheduleSheet';
import { TagChips } from '@/social/compose/tags/TagChips';
import { TagPickers } from '@/social/compose/tags/TagPickers';
import { useCurrentLocation } from '@/social/compose/tags/useCurrentLocation';
import { useFansCreatorActive } from '@/social/fans/useFansCreatorActive';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { toast } from '@/ui/toast';

import { AuthorRow } from './AuthorRow';
import { isDraftEmpty, type PostFields } from './PostFields';
import { PostFooter } from './PostFooter';
import { PostTextField } from './PostTextField';
import type { PostForm } from './usePostForm';

interface Props {
  title: string;
  postTitle: string;
  /**
   * `form` is what edits are written to and `fields` is its current content. Both must come from
   * the same `usePostForm` call, or edits would not show up here.
   */
  form: PostForm;
  fields: PostFields;
  /** When the post being edited was written. Such a post cannot take the current location any more. */
  writtenAt?: string;
  extraChip?: ReactNode;
  disabled: boolean;
  /** Where the form stays open while it is sent. */
  sending?: Sending;
  /** Where leaving would lose what is kept nowhere else. */
  onBack?: () => void;
  /**
   * Gets no time when none is chosen. A time that has already been reached does not get this far.
   */
  onSubmit: (scheduledTime?: string) => void;
}

/** What the composer and the editor both show. */
export function PostFormScreen({
  title,
  postTitle,
  form,
  fields,
  writtenAt,
  extraChip,
  disabled,
  sending,
  onBack,
  onSubmit,
}: Props) {
  const strings = usePack(composeStrings);
  // A creator sees the fans row on any post. Others see it only on a new post that already carries
  // `fansAccess`, so that they can still change what the draft holds.
  const isCreator = useFansCreatorActive();
  const { scheduledAt } = fields;
  const schedule = useSheet();
  const places = useSheet();
  const preview = useSheet();
  // Given `form`, which stays the same object, rather than the `fields` of one render. Its `busy`
  // state goes to the footer, where it blocks preview and posting until the search ends.
  const location = useCurrentLocation(form);
  const isNew = writtenAt === undefined;

  // Both the main button and the preview end here. The time is compared with the server's clock,
  // not the phone's, and a time equal to now is refused too: 12:00 chosen and pressed at exactly
  // 12:00 gives the toast. The draft keeps its time, so the member can move or clear it.
  function submit() {
    // It may have come while the member was still writing.
    if (scheduledAt && Date.parse(scheduledAt) <= serverNow()) toast.show(strings.scheduleFuture);
    else onSubmit(scheduledAt);
  }

  // The counter measures the result of `plainText`, not the stored markup, so it can be lower than
  // `fields.content.length`. A venue or a bare location is enough to light the location tile.
  // Scheduling an empty draft shows a toast instead of opening the sheet.
  const footer = (
    <PostFooter
      textLength={plainText(fields.content).length}
      postTitle={postTitle}
      disabled={disabled}
      onPressPost={submit}
      onSelectMedia={form.addMedia}
      locationActive={Boolean(fields.venue ?? fields.postLocation)}
      locating={location.busy}
      onPressLocation={places.open}
      scheduledAt={scheduledAt}
      onSchedulePress={() => (isDraftEmpty(fields) ? toast.show(strings.pdEmpty) : schedule.open())}
      onClearSchedule={() => form.change({ scheduledAt: undefined })}
      onPreview={preview.open}
    />
  );

  return (
    <BrandScreen
      title={title}
      sending={sending}
      onBack={onBack}
      footer={footer}
      contentStyle={styles.content}
    >
      <AuthorRow
        time={writtenAt}
        postType={fields.postType}
        onPostTypeChange={(postType) => form.change({ postType })}
      />
      <PostTextField
        value={fields.content}
        onChange={(content) => form.change({ content })}
        compact={fields.media.length > 0}
      />
      {fields.media.length > 0 && <MediaCarousel form={form} media={fields.media} />}
      <TagChips fields={fields} onChange={form.change} />
      <TagPickers fields={fields} onChange={form.change}>
        {extraChip}
      </TagPickers>
      {(isCreator || (isNew && fields.fansAccess)) && (
        <FansAccessRow value={fields.fansAccess} onChange={(fansAccess) => form.change({ fansAccess })} />
      )}

      <PlacePicker
        mode="post"
        visible={places.visible}
        onClose={places.close}
        onPick={(venue) => {
          // The venue takes the place of the current location in one update; without the `null`,
          // an earlier location would stay in the draft beside the new venue.
          form.change({ venue, postLocation: null });
          places.close();
        }}
        onUseCurrent={
          isNew
            ? () => {
                // The picker closes first, since the search reports its progress through the
                // footer's location tile, which lies on the form behind it.
                places.close();
                location.submit();
              }
            : undefined
        }
      />
      <ScheduleSheet
        {...schedule.props}
        onSelectDateTime={(instant) => form.change({ scheduledAt: instant })}
      />
      {preview.visible && (
        <PostPreviewModal
          post={fields}
          disabled={disabled}
          onClose={preview.close}
          onPublish={() => {
            // `submit` may refuse the time and leave the form open, so the preview closes first
            // and the member lands where the time can be changed.
            preview.close();
            submit();
          }}
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 14 } });
