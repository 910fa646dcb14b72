/*
 * Shows a caption and an address below a decorative logo that screen readers skip. With the email
 * missing or empty, the caption goes too and the logo stands alone, so no caption is left pointing
 * at nothing.
 */
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** The address that a sign-in link goes to, under a faint logo. */
export function LinkRecipient({ caption, email }: { caption: string; email?: string }) {
  return (
    <View style={styles.block}>
      <View aria-hidden style={styles.logo}>
        <AppLogo size={72} />
      </View>
      {email ? (
        <>
          <Typography variant="eyebrow" center>
            {caption}
          </Typography>
          <Typography variant="heading" center style={styles.address}>
            {email}
          </Typography>
        </>
      ) : null}
    </View>
  );
}

/**
 * The gap parts caption and address, and the logo adds 14 of its own.
 */
const styles = StyleSheet.create({
  block: { gap: 6, marginBottom: 28 },
  logo: { alignSelf: 'center', marginBottom: 14, opacity: 0.18 },
  address: { fontSize: 20, lineHeight: 28 },
});
