/*
 * Chooses what a member sees on the creator side from the status of their creator profile. An
 * active creator gets the dashboard, a pending or suspended one an explanation, and the others the
 * application form. The form and the dashboard both receive reload, so a sent application or a
 * saved offer leads back to this choice with a new profile.
 */
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { requireMyCreator } from '@/social/fans/fansCache';
import { fansStrings } from '@/social/fans/fansStrings';
import { useFansLoad } from '@/social/fans/useFansLoad';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { Apply } from './Apply';
import { Dashboard } from './Dashboard';
import { TitledCard } from './TitledCard';

export function Creator() {
  const strings = usePack(fansStrings);
  const { status, data: creator, reload } = useFansLoad(['my-creator'], () => requireMyCreator(true));

  if (status === 'loading') return <LoadingState />;
  // Tested on the data and not on the status, so the lines below can rely on a profile.
  if (!creator) return <ErrorState title={strings.faLoadError} onRetry={reload} />;
  if (creator.status === 'active') return <Dashboard creator={creator} onSaved={reload} />;
  if (creator.status === 'pending')
    return <TitledCard title={strings.faPendingTitle} text={strings.faPendingBody} />;
  if (creator.status === 'suspended')
    return (
      <TitledCard
        title={strings.faSuspendedTitle}
        text={creator.reviewNote ?? fill(strings.faSuspendedBody, { email: env.supportEmail })}
      />
    );
  // Reached by a rejected creator too, for whom the form shows the review note.
  return <Apply creator={creator} onSent={reload} />;
}
