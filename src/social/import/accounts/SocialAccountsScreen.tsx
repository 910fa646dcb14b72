/*
 * Lists a card for each platform the service offers, once the status has loaded and importing is
 * open. The loaded status is the one source of the links: cards report a change through onChange,
 * and replaceLink writes it back into that status.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { requireSocialImportMe, socialImportChanged } from '@/social/import/importStatus';
import { importStrings } from '@/social/import/importStrings';
import { importStyles } from '@/social/import/importStyles';
import type { SocialPlatform } from '@/social/import/platforms';
import type { SocialLink } from '@/social/import/SocialImportMe';
import { WhenImportOpen } from '@/social/import/WhenImportOpen';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { PlatformCard } from './PlatformCard';

export function SocialAccountsScreen() {
  const strings = usePack(importStrings);
  const status = useLoad(['social-accounts'], () => requireSocialImportMe(true));
  // The code is published elsewhere, and does not last.
  useOnReturn(useIsWatched(), status.reload);

  // Takes the platform's old link out and appends the new one, if any: with links for instagram
  // and x, a call for 'x' without a link leaves instagram alone. The order of links does not
  // matter, as the cards follow platforms. A status of null stays null.
  function replaceLink(platform: SocialPlatform, link?: SocialLink) {
    status.update(
      (me) =>
        me && { ...me, links: me.links.filter((other) => other.platform !== platform).concat(link ?? []) },
    );
    // Other readers share a cached status, which would still hold the old link.
    socialImportChanged();
  }

  return (
    <BrandScreen title={strings.simAccounts} contentStyle={importStyles.stack}>
      <Typography color="mute">{strings.simIntro}</Typography>
      <WhenImportOpen load={status}>
        {({ platforms, links }) =>
          platforms.map((platform) => (
            <PlatformCard
              key={platform}
              platform={platform}
              link={links.find((link) => link.platform === platform)}
              onChange={(link) => replaceLink(platform, link)}
            />
          ))
        }
      </WhenImportOpen>
    </BrandScreen>
  );
}
