/*
 * Fills the landing card with a two-part headline, a short text and the buttons for login and
 * signup. Each handler tracks its own event and then navigates.
 */
import { track } from '@/config/analytics/track';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

function logIn() {
  track('ANIMATED_WELCOME_LOGIN');
  navigate(screens.login);
}

function join() {
  track('ANIMATED_WELCOME_JOIN');
  navigate(screens.signup);
}

/**
 * Returns a fragment, so padding and placement come from the view that encloses it.
 */
export function WelcomeActions() {
  const strings = useStrings();
  return (
    <>
      <Typography variant="title" center style={styles.heading}>
        {strings.entryHeroNetworkBuilt}
      </Typography>
      <Typography variant="title" color="redText" center style={styles.heading}>
        by its people.
      </Typography>
      <Typography color="mute" center style={styles.text}>
        {'Connect, share, and grow\nwith your community.'}
      </Typography>
      <BrandOutlineButton title={strings.entryLogIn} onPress={logIn} />
      <BrandPrimaryButton title="JOIN ZWIIIIIP" onPress={join} />
      <Typography variant="eyebrow" center>
        {strings.entryHeroBuiltByYou}
      </Typography>
    </>
  );
}

/**
 * Both parts of the headline share this style and so read as one heading, the second part in red.
 * The text's bottom margin sets the buttons apart from the words.
 */
const styles = StyleSheet.create({
  heading: { fontSize: 28, lineHeight: 36 },
  text: { marginTop: 6, marginBottom: 18 },
});
