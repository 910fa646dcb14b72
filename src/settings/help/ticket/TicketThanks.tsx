/*
 * Confirms a filed ticket with its number, the email address from the form and a button that leads
 * home. It is purely a view: both values come from Getintouch, and nothing is loaded here.
 */
import { useIsSeller } from '@/core/store/useIsSeller';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { ticketStrings } from './ticketStrings';

/**
 * `ticket` is empty when the server's answer held no number. The number line is then left out and
 * the rest of the page stays the same.
 */
export function TicketThanks({ ticket, email }: { ticket: string; email: string }) {
  const strings = usePack(ticketStrings);
  // Sellers and buyers have different home screens, so the button picks its target by this flag.
  const isSeller = useIsSeller();

  // The ternary gives null for an empty number, so no empty string ends up as a direct child of
  // the View.
  return (
    <View style={styles.page}>
      <Icon name="check-circle" size={56} color={P.success} />
      <Typography role="heading" variant="heading" center>
        {strings.Thanksforsubmitting}
      </Typography>
      {ticket ? (
        <Typography variant="display" center>
          {fill(strings.supportTicketNumber, { n: ticket })}
        </Typography>
      ) : null}
      <Typography center>{strings.Ourteamwilltouch}</Typography>
      <Typography variant="caption" color="mute" center>
        {fill(strings.supportTicketEmail, { email })}
      </Typography>
      <BrandButton
        title={strings.back_to_home}
        onPress={() => navigate(isSeller ? extraScreens.sellerHome : extraScreens.buyerHome)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingTop: 72 },
});
