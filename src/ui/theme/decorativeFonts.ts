import { AbrilFatface_400Regular } from '@expo-google-fonts/abril-fatface/400Regular';
import { AmaticSC_700Bold } from '@expo-google-fonts/amatic-sc/700Bold';
import { BebasNeue_400Regular } from '@expo-google-fonts/bebas-neue/400Regular';
import { BungeeShade_400Regular } from '@expo-google-fonts/bungee-shade/400Regular';
import { DancingScript_400Regular } from '@expo-google-fonts/dancing-script/400Regular';
import { FiraCode_400Regular } from '@expo-google-fonts/fira-code/400Regular';
import { FrederickatheGreat_400Regular } from '@expo-google-fonts/fredericka-the-great/400Regular';
import { Fredoka_400Regular } from '@expo-google-fonts/fredoka/400Regular';
import { GreatVibes_400Regular } from '@expo-google-fonts/great-vibes/400Regular';
import { Pacifico_400Regular } from '@expo-google-fonts/pacifico/400Regular';
import { type FontSource, useFonts } from 'expo-font';

/** The faces for writing on photos and stories, in the order that they are offered. */
export const decorativeFonts = {
  Pacifico: 'Pacifico-Regular',
  DancingScript: 'DancingScript-Regular',
  GreatVibes: 'GreatVibes-Regular',
  BebasNeue: 'BebasNeue-Regular',
  AbrilFatface: 'AbrilFatface-Regular',
  FiraCode: 'FiraCode-Regular',
  BungeeShade: 'BungeeShade-Regular',
  Fredericka: 'FrederickatheGreat-Regular',
  AmaticSC: 'AmaticSC-Bold',
  Fredoka: 'Fredoka-Regular',
} as const;

const FONT_FILES: Record<(typeof decorativeFonts)[keyof typeof decorativeFonts], FontSource> = {
  'Pacifico-Regular': Pacifico_400Regular,
  'DancingScript-Regular': DancingScript_400Regular,
  'GreatVibes-Regular': GreatVibes_400Regular,
  'BebasNeue-Regular': BebasNeue_400Regular,
  'AbrilFatface-Regular': AbrilFatface_400Regular,
  'FiraCode-Regular': FiraCode_400Regular,
  'BungeeShade-Regular': BungeeShade_400Regular,
  'FrederickatheGreat-Regular': FrederickatheGreat_400Regular,
  'AmaticSC-Bold': AmaticSC_700Bold,
  'Fredoka-Regular': Fredoka_400Regular,
};

/**
 * Loads the faces on first use. Draw text in them only once this is true: Android does not lay a text out
 * again when its font arrives. After a failure it is true as well, and the system font stands in.
 */
export function useDecorativeFonts(): boolean {
  const [isLoaded, error] = useFonts(FONT_FILES);
  return isLoaded || error !== null;
}
