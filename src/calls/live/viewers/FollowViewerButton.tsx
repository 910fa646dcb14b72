/*
 * Lets the member follow or unfollow a viewer through the callback it is given, and shows where
 * the relation stands.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { memberChanges } from '@/core/user/memberChanges';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';

import type { LiveViewerInfo } from './LiveViewerInfo';
import type { ViewerActions } from './useViewers';

interface Props extends Pick<ViewerActions, 'follow'> {
  viewer: LiveViewerInfo;
}

/** Follows a viewer, or no longer. One with a private account has to agree first, and is asked once. */
export function FollowViewerButton({ viewer, follow }: Props) {
  const common = useStrings();
  const strings = usePack(liveStrings);
  const following = useSubmit(() => follow(viewer));
  // Looks up changes by the viewer's id and starts from an empty object, because the viewer's own
  // record has no field for a pending request.
  const { isRequested } = useChanged<{ isRequested?: boolean }>(memberChanges, {}, viewer.id);
  // Being followed outranks an earlier request, so a request that was accepted does not leave the
  // button disabled.
  const isAsked = isRequested === true && !viewer.iFollow;
  return (
    <BrandButton
      small
      variant={viewer.iFollow || isAsked ? 'ghost' : 'primary'}
      title={isAsked ? strings.liveRequested : viewer.iFollow ? strings.liveFollowing : common.title_follow}
      disabled={isAsked}
      loading={following.busy}
      onPress={() => following.submit()}
    />
  );
}
