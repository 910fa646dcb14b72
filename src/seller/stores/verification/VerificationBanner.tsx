/*
 * Draws the head of the verification form, a shield above a title on a red and yellow gradient,
 * with the title's text left to the caller.
 */
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';
import { hp } from '@/ui/theme/scaling';

export function VerificationBanner({ title }: { title: string }) {
  return (
    <Gradient colors={[P.red, P.yellow]} direction="diagonal" style={styles.banner}>
      <Icon name="shield" size={44} color={P.white} />
      <AntonText role="heading" size={26} style={styles.title}>
        {title}
      </AntonText>
    </Gradient>
  );
}

/**
 * The height does not follow the content, so a title that wraps takes room inside the banner and
 * does not push the form down.
 */
const styles = StyleSheet.create({
  banner: { height: hp(25), alignItems: 'center', justifyContent: 'center', gap: 10, padding: 16 },
  title: { color: P.white, textAlign: 'center' },
});
