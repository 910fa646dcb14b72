/*
 * Registers the text faces and the Feather icon font, then hands the faces without Cyrillic
 * letters to `lendCyrillic`. The two loads run side by side, and the step after them waits until
 * both have settled, whether or not they succeeded. `bootTheme` awaits this together with the
 * stored theme choice, so a slow font holds up the start.
 */
import { Anton_400Regular } from '@expo-google-fonts/anton/400Regular';
import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { JetBrainsMono_400Regular } from '@expo-google-fonts/jetbrains-mono/400Regular';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_400Regular_Italic } from '@expo-google-fonts/poppins/400Regular_Italic';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { Raleway_400Regular } from '@expo-google-fonts/raleway/400Regular';
import { Raleway_700Bold } from '@expo-google-fonts/raleway/700Bold';
import Feather from '@expo/vector-icons/Feather';

import { lendCyrillic } from '@/platform/lendCyrillic';
import { loadFaces } from '@/platform/loadFaces';

import type { FontFace } from './fonts';

/**
 * The keys are the names that styles use as `fontFamily`. The `Record` type makes the compiler
 * demand a file for each face in `fonts`, so a face added there has to be added here too.
 */
const FONT_FILES: Record<FontFace, number> = {
  'Anton-Regular': Anton_400Regular,
  'Poppins-Regular': Poppins_400Regular,
  'Poppins-Italic': Poppins_400Regular_Italic,
  'Poppins-Medium': Poppins_500Medium,
  'Poppins-SemiBold': Poppins_600SemiBold,
  'Poppins-Bold': Poppins_700Bold,
  'Inter-Regular': Inter_400Regular,
  'Inter-Medium': Inter_500Medium,
  'Inter-SemiBold': Inter_600SemiBold,
  'Inter-Bold': Inter_700Bold,
  'JetBrainsMono-Regular': JetBrainsMono_400Regular,
  'Raleway-Regular': Raleway_400Regular,
  'Raleway-Bold': Raleway_700Bold,
};

const LACKS_CYRILLIC = /^(Anton|Poppins)-/;

/** Loads the text faces and the main icon font; the other icon fonts load on first use. Never rejects. */
export async function loadFonts(): Promise<void> {
  // A face that fails to load falls back to the system font, which beats not starting.
  await Promise.allSettled([loadFaces(FONT_FILES), Feather.loadFont()]);
  // Runs after loading has settled, even for a face that failed. Anton-Regular and the five
  // Poppins faces match.
  for (const face of Object.keys(FONT_FILES)) if (LACKS_CYRILLIC.test(face)) lendCyrillic(face);
}
