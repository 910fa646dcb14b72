/*
 * Frames the news feed with a header that leads to the groups and to the composer. Whether the
 * member is a minor is settled before anything of the feed is mounted, and since the feed does its
 * own loading, that also settles whether a request goes out.
 */
import { useEffect } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { hasSeenCorvNewsSafety } from '@/news/composer/safetySeen';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { isMinorUser } from '@/social/post/sensitive/isMinorUser';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { NewsFeed } from './NewsFeed';

async function write() {
  // The safety page comes first until it has been seen; "next" tells it that the composer was the
  // goal.
  if (await hasSeenCorvNewsSafety()) navigate(screens.corvNewsComposer);
  else navigate(screens.corvNewsSafety, { next: 'composer' });
}

/** The news are for adults: a minor is sent back, and until then sees and loads nothing. */
export function CorvNewsChannel() {
  const strings = usePack(corvNewsStrings);
  const isMinor = isMinorUser(useCurrentUser());

  useEffect(() => {
    // Going back changes the navigation, so it waits for an effect instead of happening during
    // rendering. With nowhere to go back to, the screen stays blank.
    if (isMinor && canGoBack()) goBack();
  }, [isMinor]);

  if (isMinor) return null;
  return (
    <BrandScreen
      title="CorvNews"
      showBack={false}
      scroll={false}
      right={
        <>
          <IconButton
            icon="users"
            label={strings.hiddenGroups}
            onPress={() => navigate(screens.corvNewsGroups)}
          />
          <BrandButton title={strings.write} icon="edit-2" small onPress={() => void write()} />
        </>
      }
    >
      <NewsFeed />
    </BrandScreen>
  );
}
