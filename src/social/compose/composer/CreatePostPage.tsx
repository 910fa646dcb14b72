/*
 * Opens the composer on a new post or on the draft named in the route, and shows a loading state
 * until its first fields are there.
 */
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { composeStrings } from '@/social/compose/composeStrings';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';

import { Composer } from './Composer';
import { createDraftKeeper } from './createDraftKeeper';
import { openingFields } from './openingFields';

export function CreatePostPage() {
  const params = useRouteParams(screens.createPost);
  const strings = usePack(composeStrings);
  const user = useCurrentUser();
  // The initializer runs once, so later renders keep the same keeper and the member it was made
  // for.
  const [keeper] = useState(() => createDraftKeeper(user?.id ?? '', params.draftId));
  const opening = useLoad([ONCE, 'opening'], () => openingFields(params, keeper));

  // The composer mounts only now because its form starts from `initial`.
  if (opening.data)
    return <Composer keeper={keeper} initial={opening.data.fields} hasPostType={opening.data.hasPostType} />;
  return (
    <BrandScreen title={strings.newPost}>
      <LoadingState />
    </BrandScreen>
  );
}
