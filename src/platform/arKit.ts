import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';

export interface EffectPlayer {
  initialize(resourcePaths: string[]): void;
  attachView(): void;
  openCamera(): void;
  startPlayer(): void;
  /** The empty path removes the effect. */
  loadEffect(path: string): void;
  stopPlayer(): void;
}

export interface ArKit {
  player: EffectPlayer;
  EffectPlayerView: ComponentType<{ style?: StyleProp<ViewStyle> }>;
}

const MODULE_NAME = 'BanubaEffectPlayer';
const MIN_API_LEVEL = 26;

function loadVendorKit(): ArKit | null {
  const player = requireOptionalNativeModule<EffectPlayer>(MODULE_NAME);
  if (!player || Number(Platform.Version) < MIN_API_LEVEL) return null;
  return { player, EffectPlayerView: requireNativeView(MODULE_NAME) };
}

/** The vendor's face-effects kit, or null in a build or on a phone without it. */
export const arKit: ArKit | null =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('./sandbox/sandboxArKit').sandboxArKit : loadVendorKit();
