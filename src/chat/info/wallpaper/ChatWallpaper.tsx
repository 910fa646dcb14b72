/*
 * Paints a chat's background in layers, from a plain colour through photo, veil and gradient up to
 * a tiled pattern. The pattern is looked up by the id that `wallpaperById` returns, not the one
 * passed in, so it matches the colours drawn beneath it.
 */
import { Gradient } from '@/ui/Gradient';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { isDarkTheme } from '@/ui/theme/P';

import { PATTERNS } from './PATTERNS';
import { TiledPattern } from './TiledPattern';
import { photoUriOf, wallpaperById } from './WALLPAPERS';

/**
 * Chosen once, as the module loads: black at 35% in the dark theme, white at 12% otherwise.
 */
const VEIL = { backgroundColor: isDarkTheme() ? 'rgba(0,0,0,0.35)' : 'rgba(255,255,255,0.12)' };

/** Fills its parent, behind the other children. */
export function ChatWallpaper({ id }: { id: string | null | undefined }) {
  const photo = photoUriOf(id);
  const { bg, gradient, id: knownId } = wallpaperById(id);
  const tile = PATTERNS[knownId];

  return (
    <View style={[StyleSheet.absoluteFill, styles.wallpaper, { backgroundColor: bg }]}>
      {photo ? <UIImage source={{ uri: photo }} style={StyleSheet.absoluteFill} /> : null}
      {photo !== null && <View style={[StyleSheet.absoluteFill, VEIL]} />}
      {gradient && <Gradient colors={gradient} direction="down" style={StyleSheet.absoluteFill} />}
      {tile && <TiledPattern tile={tile} />}
    </View>
  );
}

/**
 * Lets touches through to whatever shares the space.
 */
const styles = StyleSheet.create({ wallpaper: { pointerEvents: 'none' } });
