/*
 * Lays out a page as a fixed bar, a scrolling body and an optional footer, all inside one form.
 * The footer reports its height when it is laid out, and that measure comes back as the scroller's
 * bottom offset, so a focused field stays above it. Giving a hero also switches the body, title
 * and lead to centred.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sectionTag } from '@/config/buildSwitches';
import { StyleSheet, View } from '@/ui/primitives';
import { Form, type FormSending } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { useRoomForFooter } from '@/ui/screen/useRoomForFooter';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';

interface Props {
  /** Usually a `BackChevron`. */
  back?: ReactNode;
  /** A picture above the title. With it the page is centred. */
  hero?: ReactNode;
  /**
   * Passes through `sectionTag` before it is drawn.
   */
  tag?: string;
  /**
   * Goes to the form as well as the heading. The capitals come from the style, so the form gets
   * the text as written.
   */
  title?: string;
  titleSize?: number;
  lead?: string;
  /** Stays in view under the content. */
  footer?: ReactNode;
  /** What its form sends. */
  sending?: FormSending;
  children?: ReactNode;
}

/** The frame of the set-up, backup and migration screens. */
export function WalletPage({
  back,
  hero,
  tag,
  title,
  titleSize = 28,
  lead,
  footer,
  sending,
  children,
}: Props) {
  // The top inset pads the whole page, the bottom one only the scrolled content: an inset of 34
  // gives 58 below the last child.
  const insets = useSafeAreaInsets();
  // Both halves belong together: without the layout callback on the footer, the offset would not
  // learn its height.
  const { bottomOffset, onFooterLayout } = useRoomForFooter();
  const isCentered = Boolean(hero);

  return (
    <Form sending={sending} title={title}>
      <View style={[brand.screen, { paddingTop: insets.top }]}>
        <View style={styles.bar}>{back}</View>
        <FormScrollView
          bottomOffset={bottomOffset}
          contentContainerStyle={[
            styles.content,
            isCentered && styles.centered,
            { paddingBottom: insets.bottom + 24 },
          ]}
        >
          {hero ? <View style={styles.hero}>{hero}</View> : null}
          <View style={styles.heading}>
            {tag ? (
              <Typography variant="eyebrow" color="redText">
                {sectionTag(tag)}
              </Typography>
            ) : null}
            {title ? (
              <AntonText
                role="heading"
                size={titleSize}
                style={[styles.title, isCentered && styles.centeredText]}
              >
                {title}
              </AntonText>
            ) : null}
            {lead ? (
              <Typography color="mute" center={isCentered}>
                {lead}
              </Typography>
            ) : null}
          </View>
          {children}
        </FormScrollView>
        {footer ? <ScreenFooter onLayout={onFooterLayout}>{footer}</ScreenFooter> : null}
      </View>
    </Form>
  );
}

/**
 * `flexGrow` lets short content fill the scroller, without which `centered` would have no spare
 * height to centre in. The bar keeps its 48 points even with no back button.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  content: { flexGrow: 1, gap: 16, paddingHorizontal: 16, paddingTop: 4 },
  centered: { justifyContent: 'center' },
  hero: { alignItems: 'center' },
  heading: { gap: 6 },
  title: { textTransform: 'uppercase' },
  centeredText: { textAlign: 'center' },
});
