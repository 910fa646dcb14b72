import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

const CORNER = 0.22;
const LETTERS = 0.36;
const SMALLEST_LETTERS = 11;

/** "Acme" gives "AC", and "Blue Sky Labs" gives "BS". */
export function companyInitials(name: string): string {
  const words = name.split(/\s+/).filter(Boolean);
  // Array.from splits by code point, so an emoji made of a surrogate pair is not cut in half. A
  // blank name has no words and ends as "?".
  const letters = words.slice(0, 2).map((word) => Array.from(word).slice(0, words.length > 1 ? 1 : 2));
  return letters.flat().join('').toUpperCase() || '?';
}

interface Props {
  uri?: string;
  name?: string;
  size?: number;
}

/** An organisation's logo, or its initials when it has none or when it cannot be loaded. */
export function CompanyLogo({ uri, name = '', size = 44 }: Props) {
  // At the default size of 44 the corner is 10 and the letters are 16; at 24 the letters would be
  // 9 and are raised to 11.
  const box = { width: size, height: size, borderRadius: Math.round(size * CORNER) };
  const initials = (
    <View aria-hidden style={[styles.initials, box]}>
      <AntonText size={Math.max(SMALLEST_LETTERS, Math.round(size * LETTERS))}>
        {companyInitials(name)}
      </AntonText>
    </View>
  );
  if (!uri) return initials;
  return <UIImage source={{ uri }} contentFit="contain" failed={initials} style={[styles.logo, box]} />;
}

const styles = StyleSheet.create({
  logo: { borderWidth: StyleSheet.hairlineWidth, borderColor: P.line, backgroundColor: P.white },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.surfaceAlt },
});
