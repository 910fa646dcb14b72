/*
 * Covers a sensitive medium with a warning until the member presses it. The blurred preview, if
 * there is one, lies at the bottom, and a half-dark veil with the icon, the words and the pill
 * lies over it. The whole area is one button, so the pill needs no handler. The cover keeps no
 * state: a press calls `onReveal`, and the owner, such as `SensitiveGate`, has to stop drawing it.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { useStillPress } from '@/ui/buttons/useStillPress';
import { Icon } from '@/ui/icons/Icon';
import { CachedImage } from '@/ui/images/CachedImage';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export interface SensitiveCoverProps {
  /** Shown blurred behind the warning. */
  preview?: string;
  onReveal: () => void;
  /** For a grid tile: smaller, and without the warning's words. */
  compact?: boolean;
  /**
   * Pads the veil at the bottom, where something may lie over it. As the content is centred, an
   * inset of 40 lifts it by 20.
   */
  bottomInset?: number;
  /**
   * Applied after the cover's own style, so its values win.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * `ring` is the width and height of the circle and `icon` the size of the eye in it: (48 − 24) / 2
 * leaves 12 on each side, and (30 − 16) / 2 leaves 7 in the compact form.
 */
const FULL = { blur: 45, ring: 48, icon: 24 };
const COMPACT = { blur: 25, ring: 30, icon: 16 };

/**
 * The label joins the title, the explanation and the button's words, so a screen reader also tells
 * what the compact form leaves out.
 */
export function SensitiveCover({ preview, onReveal, compact, bottomInset, style }: SensitiveCoverProps) {
  const { sensTitle, sensSub, sensShow } = usePack(postStrings);
  const { blur, ring, icon } = compact ? COMPACT : FULL;
  // Wrapped so that `onReveal` gets no press event as an argument.
  const press = useStillPress(() => onReveal());

  return (
    <Pressable
      accessibilityLabel={`${sensTitle} · ${sensSub}. ${sensShow}`}
      {...press}
      style={[styles.cover, style]}
    >
      {preview ? (
        <CachedImage
          source={{ uri: preview }}
          accessibilityLabel=""
          draggable={false}
          blurRadius={blur}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={[StyleSheet.absoluteFill, styles.veil, { paddingBottom: bottomInset }]}>
        <View style={[styles.ring, { width: ring, height: ring }]}>
          <Icon name="eye-off" size={icon} color={P.white} />
        </View>
        {!compact && (
          <View>
            <Typography variant="strong" color="white" center numberOfLines={2}>
              {sensTitle}
            </Typography>
            <Typography variant="caption" color="white" center numberOfLines={2}>
              {sensSub}
            </Typography>
          </View>
        )}
        <View style={[styles.pill, compact && styles.compactPill]}>
          <Typography variant={compact ? 'caption' : 'strong'} color="onRed">
            {sensShow}
          </Typography>
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The black ground shows where there is no preview, and `overflow` cuts the image off at the
 * cover's edges. A radius of 999 is far more than half the ring's height, which makes it a circle,
 * and gives the pill round ends.
 */
const styles = StyleSheet.create({
  cover: { overflow: 'hidden', backgroundColor: P.black },
  veil: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 999,
    borderColor: P.white,
  },
  pill: { paddingHorizontal: 22, paddingVertical: 7, borderRadius: 999, backgroundColor: P.red },
  compactPill: { paddingHorizontal: 12, paddingVertical: 2 },
});
