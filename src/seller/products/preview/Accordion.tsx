/*
 * Shows a titled row that opens and closes the content below it. It keeps no state: a tap calls
 * `handlePress`, and the owner answers with a new `showContent`.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  children: ReactNode;
  /** Its owner keeps it open or closed. */
  showContent: boolean;
  handlePress: () => void;
  TitleTextStyle?: StyleProp<TextStyle>;
}

/**
 * The children are mounted only while open, so any state of their own is lost on closing. The line
 * under the row is drawn when closed, and the chevron and `aria-expanded` follow the same flag.
 */
export function Accordion({ title, children, showContent, handlePress, TitleTextStyle }: Props) {
  return (
    <View>
      <Touchable
        accessibilityLabel={title}
        aria-expanded={showContent}
        onPress={handlePress}
        style={[styles.row, !showContent && styles.ruled]}
      >
        <Typography variant="strong" numberOfLines={1} style={[styles.title, TitleTextStyle]}>
          {title}
        </Typography>
        <Icon name={showContent ? 'chevron-down' : 'chevron-right'} />
      </Touchable>
      {showContent && <View style={styles.content}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  ruled: { borderBottomWidth: 1, borderBottomColor: P.line },
  title: { flex: 1, fontSize: 16 },
  content: { gap: 8, paddingBottom: 14 },
});
