import { useEffect } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { getSocialImportMe, onSocialImportChanged } from '@/social/import/importStatus';
import { importStrings } from '@/social/import/importStrings';
import { importStyles } from '@/social/import/importStyles';
import { PLATFORM_LABEL } from '@/social/import/platforms';
import { openSocialAccounts, SOCIAL_IMPORT_SCREEN } from '@/social/import/socialRoutes';
import { WhenImportOpen } from '@/social/import/WhenImportOpen';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { ImportForm } from './ImportForm';

const NETWORKS = Object.values(PLATFORM_LABEL).join(' · ');

export function SocialImportScreen() {
  const strings = usePack(importStrings);
  const { url = '' } = useRouteParams(SOCIAL_IMPORT_SCREEN);
  const { data, reload } = useLoad(['import-status'], () => getSocialImportMe(true));
  // A new day brings new imports.
  useOnReturn(useIsWatched(), reload);
  // An account may be verified on the screen that this one opens.
  useEffect(() => onSocialImportChanged(() => void reload()), [reload]);
  // A reload that fails must not take the form away, with what was typed in it.
  const status = useLastPresent(data) ?? data;

  return (
    <BrandScreen title={strings.simImportTitle} eyebrow={NETWORKS} contentStyle={importStyles.stack}>
      <WhenImportOpen status={status}>
        {(open) =>
          open.rightsRequired || open.links.some((link) => link.verified) ? (
            <ImportForm status={open} firstLink={url} onPreviewed={reload} />
          ) : (
            <>
              <Notice message={strings.simNeedAccount} />
              <BrandButton title={strings.simAccounts} onPress={openSocialAccounts} />
            </>
          )
        }
      </WhenImportOpen>
    </BrandScreen>
  );
}
