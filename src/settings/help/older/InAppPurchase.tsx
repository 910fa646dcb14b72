/*
 * Shows the help text on in-app purchases, with a link to the marketplace inside its second
 * paragraph. Back goes to the help center by name, whichever screen led here.
 */
import { usePack } from '@/i18n/usePack';
import { openMarketplace } from '@/market/openMarketplace';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { helpStrings } from '@/settings/help/helpStrings';
import { InlineLink } from '@/settings/help/InlineLink';
import { Typography } from '@/ui/text/Typography';

import { HelpDetailPage } from './HelpDetailPage';

/**
 * The sentence is put together from separate strings around the link. The space before the link is
 * written inside a template string, because JSX drops white space at line breaks.
 */
export function InAppPurchase() {
  const strings = usePack(helpStrings);

  return (
    <HelpDetailPage title={strings.Inapppurchase} onBack={() => navigate(screens.Helpcenter)}>
      <Typography>{strings.Corvantawalletsprovide}</Typography>
      <Typography>
        {`${strings.Visitthe} `}
        <InlineLink label={strings.BuyonZibbo} onPress={openMarketplace} />
        {strings.FAQS}
      </Typography>
    </HelpDetailPage>
  );
}
