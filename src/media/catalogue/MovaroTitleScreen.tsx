/*
 * Shows the page of one title, at once if the opener passed it along, and otherwise when it has
 * loaded.
 */
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { Movaro } from './Movaro';
import { MovaroFrame } from './MovaroFrame';
import { MovaroNotice } from './MovaroNotice';
import { TitleDetails } from './TitleDetails';
import { useMovaroStrings } from './useMovaroStrings';

export function MovaroTitleScreen() {
  const { strings, lang } = useMovaroStrings();
  const { id, title: given } = useRouteParams(screens.movaroTitle);
  const { data, status, reload } = useLoad(['movaro-title', id, lang], () => Movaro.title(id, lang));
  // The loaded title replaces the given one. As long as either is there, a failed load goes
  // unmentioned; with neither, the frame shows its spinner until the load fails.
  const title = data ?? given;

  return (
    <MovaroFrame>
      {title ? (
        <TitleDetails title={title} />
      ) : (
        status === 'failed' && <MovaroNotice text={strings.loadError} onRetry={reload} />
      )}
    </MovaroFrame>
  );
}
