import { Gradient } from '@/ui/Gradient';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet } from '@/ui/primitives';

/** Stands for an ad at the top of the home page. */
export function SampleBanner() {
  return (
    <Gradient colors={['#2B1055', '#7597DE']} direction="across" style={styles.banner}>
      <AppLogo size={56} />
    </Gradient>
  );
}

const styles = StyleSheet.create({
  banner: { aspectRatio: 360 / 150, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
});
