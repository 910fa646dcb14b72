/*
 * Shows the help text on paying in, with a link to the contact screen in the middle of a sentence.
 * Back leads to the help center by name.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { helpStrings } from '@/settings/help/helpStrings';
import { InlineLink } from '@/settings/help/InlineLink';
import { Typography } from '@/ui/text/Typography';

import { HelpDetailPage } from './HelpDetailPage';

/**
 * The spaces around the link sit in template strings, since JSX would drop them at the line
 * breaks.
 */
export function Payin() {
  const strings = usePack(helpStrings);

  return (
    <HelpDetailPage title={strings.PayIn} onBack={() => navigate(screens.Helpcenter)}>
      <Typography>
        {`${strings.Ifyouexperience} `}
        <InlineLink label={strings.contactthe} onPress={() => navigate(screens.Getintouch)} />
        {` ${strings.of} ${strings.Corvanta}`}
      </Typography>
      <Typography>{strings.Wewillassist}</Typography>
    </HelpDetailPage>
  );
}
