import type { StyleProp, TextStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { GradientText } from '@/ui/text/GradientText';
import { brand } from '@/ui/theme/brand';

// The display face has no Cyrillic, and the system face that stands in for it is half as wide again.
const CYRILLIC = /[\u0400-\u04FF]/;

interface Props {
  title?: string;
  eyebrow?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** The middle of a header: it takes the width that the controls leave. */
export function HeaderTitle({ title, eyebrow, titleStyle }: Props) {
  const isWide = CYRILLIC.test(title ?? '');
  return (
    <View style={styles.block}>
      {eyebrow ? (
        <Text numberOfLines={1} style={brand.eyebrow}>
          {eyebrow}
        </Text>
      ) : null}
      {title ? (
        <GradientText
          role="heading"
          numberOfLines={isWide && !eyebrow ? 2 : 1}
          style={[brand.headerTitle, titleStyle, isWide && styles.wideFace]}
        >
          {title}
        </GradientText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, minHeight: 44, alignItems: 'flex-start', justifyContent: 'center' },
  wideFace: { fontSize: 18, lineHeight: 22, letterSpacing: 0 },
});
