/*
 * Holds ready-made styles for shadows, centred rows, logos and plain backgrounds, built once when
 * the module loads. The logo margins come from `hp`, so they follow the window at start-up and not
 * a later rotation.
 */
import { StyleSheet } from '@/ui/primitives';

import { palette } from './palette';
import { hp } from './scaling';
import { generateShadow } from './shadows';

/**
 * Spread first wherever it is extended, so keys written after it win. The `as const` keeps 'row'
 * and 'center' as literal types, which style types ask for.
 */
const centeredRow = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The numbers given to `generateShadow` are offset width, offset height, opacity, radius and
 * elevation, in that order.
 */
export const sharedStyles = StyleSheet.create({
  flagShadow: generateShadow(palette.almostBlack, 3, 3, 1, 4, 4),
  buttonShadow: { ...generateShadow(palette.almostBlack, 2, 2, 0.25, 4, 4), borderRadius: 5 },
  cardShadow: generateShadow(palette.almostBlack, 5, 5, 0.15, 1, 5),
  mediaContainer: centeredRow,
  socialMediaContainer: { ...centeredRow, marginVertical: 24 },
  socialMediaContainerBtn: {
    ...centeredRow,
    width: 105,
    height: 56,
    borderWidth: 1,
    borderColor: palette.silverGray,
    borderRadius: 8,
    backgroundColor: palette.whiteSmoke,
  },
  socialMediaIcon: { width: 64, height: 24, objectFit: 'contain' },
  mainLogoImage: { alignSelf: 'center', width: '100%', height: 132, marginTop: hp(9), marginBottom: hp(15) },
  bgBrightYellow: { backgroundColor: palette.brightYellow },
  bgVividRed: { backgroundColor: palette.vividRed },
  bgWhiteSmoke: { height: '100%', backgroundColor: palette.whiteSmoke },
  startAnimation: { flexGrow: 1, width: '100%', height: '100%' },
});
