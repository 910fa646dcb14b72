import { useState } from 'react';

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
  // Kept with its address, because a recycled list row gets a new one without being mounted again.
  const [failedUri, setFailedUri] = useState<string>();
  const box = { width: size, height: size, borderRadius: Math.round(size * CORNER) };

  if (uri && uri !== failedUri) {
    return (
      <UIImage
        source={{ uri }}
        contentFit="contain"
        onError={() => setFailedUri(uri)}
        style={[styles.logo, box]}
      />
    );
  }
  return (
    <View aria-hidden style={[styles.initials, box]}>
      <AntonText size={Math.max(SMALLEST_LETTERS, Math.round(size * LETTERS))}>
        {companyInitials(name)}
      </AntonText>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { borderWidth: StyleSheet.hairlineWidth, borderColor: P.line, backgroundColor: P.white },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.surfaceAlt },
});
