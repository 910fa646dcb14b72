import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { ImageFile } from '@/platform/compression';

export interface CameraHandle {
  takePhoto(quality?: number): Promise<ImageFile>;
  /** Needs the mode "video". Answers the clip once it is stopped or has run for `maxSeconds`. */
  record(maxSeconds?: number): Promise<{ uri: string; mimeType: string }>;
  stopRecording(): void;
}

/** A live camera. Ask for the permissions before mounting it, and unmount it to free the camera. */
export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  style?: StyleProp<ViewStyle>;
  facing?: 'front' | 'back';
  mode?: 'photo' | 'video';
  flash?: 'off' | 'on' | 'auto';
  torch?: boolean;
  /** From 0 (none) to 1 (the camera's most). */
  zoom?: number;
  /** Records without the microphone. */
  muted?: boolean;
  /** Turns on the reading of QR codes. Called with the text of each one seen, many times a second. */
  onScan?: (text: string) => void;
  onReady?: () => void;
  onError?: (error: Error) => void;
}
