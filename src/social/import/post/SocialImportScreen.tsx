/*
 * Shows the screen for importing a post from another network, with an optional link from the
 * route. The loaded status decides what appears once importing is open: the form, or a notice with
 * a button to the accounts screen. The same reload runs on return to the screen, after a change to
 * the social import and after a preview, so the choice follows a fresh status.
 */
import { useEffect } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { onSocialImportChanged, requireSocialImportMe } from '@/social/import/importStatus';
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
  // The route may carry no params or no url; the form then starts from an empty link.
  const { url = '' } = useRouteParams(SOCIAL_IMPORT_SCREEN);
  const status = useLoad(['import-status'], () => requireSocialImportMe(true));
  const { reload } = status;
  // A new day brings new imports.
  useOnReturn(useIsWatched(), reload);
  // An account may be verified on the screen that this one opens.
  useEffect(() => onSocialImportChanged(() => void reload()), [reload]);

  // With rightsRequired set the form appears even if links is empty; without it one verified link
  // is enough, and an empty list leads to the notice.
  return (
    <BrandScreen title={strings.simImportTitle} eyebrow={NETWORKS} contentStyle={importStyles.stack}>
      <WhenImportOpen load={status}>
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
