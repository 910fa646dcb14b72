import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { getSocialImportMe, socialImportChanged } from '@/social/import/importStatus';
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
  const status = useLoad(['social-accounts'], () => getSocialImportMe(true));
  // The code is published elsewhere, and does not last.
  useOnReturn(useIsWatched(), status.reload);
  // A reload that fails must not take the fields away, with what was typed in them.
  const shown = useLastPresent(status.data) ?? status.data;

  function replaceLink(platform: SocialPlatform, link?: SocialLink) {
    // A look that failed meanwhile knows of no accounts.
    status.update((me) => {
      const held = me ?? shown ?? null;
      return (
        held && {
          ...held,
          links: held.links.filter((other) => other.platform !== platform).concat(link ?? []),
        }
      );
    });
    socialImportChanged();
  }

  return (
    <BrandScreen title={strings.simAccounts} contentStyle={importStyles.stack}>
      <Typography color="mute">{strings.simIntro}</Typography>
      <WhenImportOpen status={shown}>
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
