/*
 * Lays out a help text as a header above one scrolling card. The caller supplies the paragraphs
 * and decides what going back means.
 */
import type { ReactNode } from 'react';

import { Card } from '@/ui/Card';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { BrandHeader } from '@/ui/screen/BrandHeader';
import { brand } from '@/ui/theme/brand';

import { HeaderHelpCenter } from './HeaderHelpCenter';

interface Props {
  title: string;
  onBack: () => void;
  /**
   * Switches to `HeaderHelpCenter`, which without `showMainPage` draws the same `BrandHeader` but
   * trims the title and hides the status bar while the screen has focus.
   */
  hidesStatusBar?: boolean;
  /** The paragraphs of its one card. */
  children: ReactNode;
}

export function HelpDetailPage({ title, onBack, hidesStatusBar, children }: Props) {
  return (
    <View style={brand.screen}>
      {hidesStatusBar ? (
        <HeaderHelpCenter title={title} isBackData={onBack} />
      ) : (
        <BrandHeader title={title} onBack={onBack} />
      )}
      <ScrollView contentContainerStyle={styles.content}>
        <Card style={styles.card}>{children}</Card>
      </ScrollView>
    </View>
  );
}

/**
 * The gap separates the paragraphs, so the children need no margins of their own.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  card: { gap: 10 },
});
