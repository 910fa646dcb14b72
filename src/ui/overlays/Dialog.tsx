import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Overlay, type OverlayProps } from './Overlay';
import { Zoom, ZOOM_TIMING } from './Zoom';

interface Props extends OverlayProps {
  title?: string;
  /** Names a dialog without a title for screen readers. */
  label?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card in the middle of the dimmed screen. */
export function Dialog({ title, label = title, children, style, ...overlay }: Props) {
  return (
    <Overlay {...overlay} label={label} timing={ZOOM_TIMING}>
      {(progress) => (
        <KeyboardAvoidingView behavior="padding" style={styles.area}>
          <Zoom progress={progress} style={[styles.card, style]}>
            {title ? (
              <Typography role="heading" variant="title" center>
                {title}
              </Typography>
            ) : null}
            {children}
          </Zoom>
        </KeyboardAvoidingView>
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 22,
    pointerEvents: 'box-none',
  },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '86%',
    gap: 12,
    padding: 22,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 20,
    backgroundColor: P.surface,
  },
});
