/*
 * Shows the member's fan subscriptions and the creator side as two tabs, or an empty state while
 * the `fans` feature is off. The subscriptions are loaded here and not in their tab, so that the
 * page's refresh control and the list share one source. The creator tab is mounted on its first
 * visit and then stays mounted out of sight, while the list is mounted anew each time.
 */
import { useEffect, useState } from 'react';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Creator } from '@/social/fans/creator/Creator';
import { Fans } from '@/social/fans/Fans';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { FANS_NAME } from '@/social/fans/fansTexts';
import { IsShownTab, useFansLoad } from '@/social/fans/useFansLoad';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { MakesRoom } from '@/ui/layout/MakesRoom';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';

import { Subscriptions } from './Subscriptions';

export function FansScreen() {
  const strings = usePack(fansStrings);
  const fansOn = useFeature('fans');
  const { tab } = useRouteParams(screens.corvantaFans);
  // The parameter only picks the first tab. A later change of it does not move a screen that is
  // already mounted.
  const [isCreatorTab, setCreatorTab] = useState(tab === 'creator');
  const [wasCreatorTab, setWasCreatorTab] = useState(false);
  // Setting state during render is allowed here because the condition turns false at once. Nothing
  // sets it back, so the creator tab stays mounted after its first visit.
  if (isCreatorTab && !wasCreatorTab) setWasCreatorTab(true);
  const showsList = fansOn && !isCreatorTab;
  // The key is null while the list is out of sight or the feature is off.
  const subscriptions = useFansLoad(showsList ? ['fan-subscriptions'] : null, Fans.subscriptions);
  const tabs = [
    { value: false, label: strings.faMySubs },
    { value: true, label: strings.faCreatorTab },
  ];

  // Asked once, on mount. It is an effect because going back must not happen during a render.
  useEffect(() => {
    if (!requireCompleteProfileForService()) goBack();
  }, []);

  return (
    <BrandScreen
      title={FANS_NAME}
      refresh={{ ...toldOnPage(subscriptions), isOff: !showsList }}
      contentStyle={fansStyles.stack}
    >
      {fansOn ? (
        <>
          <Typography color="mute">{strings.faIntro}</Typography>
          <BrandSegmented options={tabs} value={isCreatorTab} onChange={setCreatorTab} />
          {/* An application that was begun, and the photo of a document in it, would go with the tab. */}
          {wasCreatorTab && (
            <MakesRoom isAway={!isCreatorTab} style={fansStyles.stack}>
              <IsShownTab value={isCreatorTab}>
                <Creator />
              </IsShownTab>
            </MakesRoom>
          )}
          {!isCreatorTab && <Subscriptions source={subscriptions} />}
        </>
      ) : (
        <EmptyState icon="star" title={strings.faNotAvailable} />
      )}
    </BrandScreen>
  );
}
