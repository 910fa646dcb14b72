/*
 * Shows a member's website and contact address as tappable links in one row. Both entries are
 * drawn by the same small component, which knows nothing about its target: the row hands it the
 * icon, the colour, the text and the action. A website passes through a scheme check on its way to
 * `openWebUrl`, while the address goes straight to `writeTo`.
 */
import { openWebUrl } from '@/core/openWebUrl';
import type { Member } from '@/core/user/Member';
import { writeTo } from '@/core/writeTo';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The colon may not be followed by a digit, so a host with a port is not taken for a scheme:
 * `localhost:8080` gets the prefix, while `mailto:` and `HTTP:` count as schemes.
 */
const HAS_SCHEME = /^[a-z][a-z\d+.-]*:(?!\d)/i;

/** Members often leave out "https://". Any other scheme stays, for `openWebUrl` to refuse. */
const openWebsite = (website: string) =>
  openWebUrl(HAS_SCHEME.test(website) ? website : `https://${website}`);

export function ContactRow({ user: { website, contactEmail } }: { user: Member }) {
  // An empty string counts as missing, here and in the ternaries below, which give null so that no
  // bare string becomes a child of the View.
  if (!website && !contactEmail) return null;

  return (
    <View style={styles.row}>
      {website ? (
        <Contact
          icon="link"
          color="redText"
          text={website}
          onPress={() => void openWebsite(website.trim())}
        />
      ) : null}
      {contactEmail ? (
        <Contact icon="mail" color="mute" text={contactEmail} onPress={() => void writeTo(contactEmail)} />
      ) : null}
    </View>
  );
}

interface ContactProps {
  icon: 'link' | 'mail';
  color: 'redText' | 'mute';
  text: string;
  onPress: () => void;
}

function Contact({ icon, color, text, onPress }: ContactProps) {
  return (
    <Touchable role="link" hitSlop={10} onPress={onPress} style={styles.contact}>
      <Icon name={icon} size={14} color={P[color]} />
      <Typography color={color} numberOfLines={1} style={styles.text}>
        {text}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  contact: { flexShrink: 1, minHeight: 24, gap: 6, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
});
