import { readFailure } from '@/core/http/readFailure';
import { scrollToTop } from '@/core/store/slices/appActions';
import { storeImages } from '@/core/store/slices/composerSlice';
import { store } from '@/core/store/store';
import { ImageUploadCommanFunctions } from '@/core/upload/ImageUploadCommanFunctions';
import { getPack } from '@/i18n/usePack';
import { readId, readRecord } from '@/lib/read';
import { applyFansAccess } from '@/social/compose/access/applyFansAccess';
import { composeStrings } from '@/social/compose/composeStrings';
import { mediaWithMusic, type PostFields, tagUserIdsOf } from '@/social/compose/form/PostFields';
import { ratioOf } from '@/social/compose/media/formMedia';
import { toast } from '@/ui/toast';

import type { DraftKeeper } from './createDraftKeeper';

type AfterCreate = (post: unknown) => unknown;

interface Options {
  scheduledTime?: string;
  /** Adds to what is done with the new post. */
  wrap?: (afterCreate: AfterCreate) => AfterCreate;
}

/** Publishes in the background. The post stays in the drafts until the server has taken it. */
export async function publishPost(
  fields: PostFields,
  keeper: DraftKeeper,
  { scheduledTime, wrap }: Options = {},
) {
  const strings = getPack(composeStrings);
  const { content, fansAccess } = fields;
  const saved = keeper.handOver(fields);
  const lock: AfterCreate = (post) =>
    fansAccess && applyFansAccess(readId(readRecord(post).id), fansAccess, strings.faLockAfterPostFail);
  let outcome: 'published' | 'canceled' | 'failed' | undefined;

  // The feed pictures the upload from these.
  store.dispatch(storeImages(fields.media));
  store.dispatch(scrollToTop(true));
  await ImageUploadCommanFunctions(
    {
      items: mediaWithMusic(fields),
      content: content.trim(),
      postType: fields.postType,
      tagUserIds: tagUserIdsOf(content),
      countries: fields.countries.map((name) => ({ name, isSelected: true })),
      scheduledTime,
      aspectRatio: ratioOf(fields.media[0]),
      location: fields.postLocation,
      link: fields.spotifyTrack?.url,
      tags: { venue: fields.venue, stores: fields.taggedStores, products: fields.taggedProducts },
    },
    store.dispatch,
    {
      formId: keeper.draftId(),
      afterCreate: wrap?.(lock) ?? lock,
      onSuccess: () => (outcome = 'published'),
      onError: (error) => (outcome = readFailure(error).kind === 'canceled' ? 'canceled' : 'failed'),
      onDone: store.getState().fennikReducer.onRefreshPost,
    },
  );

  const isKept = await saved;
  if (outcome === 'failed' && isKept) toast.show(strings.pdKeptInDrafts, toast.LONG);
  if (outcome !== 'published') return;
  if (scheduledTime) toast.show(strings.pdScheduledDone, toast.LONG);
  await keeper.discard();
}
