/*
 * Centres a card over the backdrop that Overlay draws. Overlay owns mounting and closing and hands
 * down the progress value with which Zoom animates the card. The remaining props, closeOnBackdrop
 * among them, pass through to Overlay.
 */
import type { ReactNode } from 'react';
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';

import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Overlay, type OverlayProps } from './Overlay';
import { Zoom, ZOOM_TIMING } from './Zoom';

const SIDE_MARGIN = 22;
const MAX_WIDTH = 420;

interface Props extends OverlayProps {
  title?: string;
  /** Names a dialog without a title for screen readers. */
  label?: string;
  closeOnBackdrop?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card in the middle of the dimmed screen. */
export function Dialog({ title, label = title, children, style, ...overlay }: Props) {
  // A window 390 wide gives 390 - 44 = 346; from 464 upwards the card stays at 420.
  const width = Math.min(useWindowDimensions().width - 2 * SIDE_MARGIN, MAX_WIDTH);

  // The caller's style follows the computed width, so it can replace it.
  return (
    <Overlay {...overlay} label={label} timing={ZOOM_TIMING} align="center">
      {(progress) => (
        <Zoom progress={progress} style={[styles.card, { width }, style]}>
          {title ? (
            <Typography role="heading" variant="title" center>
              {title}
            </Typography>
          ) : null}
          {children}
        </Zoom>
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: {
    maxHeight: '86%',
    gap: 12,
    padding: 22,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 20,
    backgroundColor: P.surface,
  },
});
