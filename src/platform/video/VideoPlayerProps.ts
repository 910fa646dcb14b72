import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerHandle {
  play(): void;
  pause(): void;
  seek(seconds: number): void;
}

/** Not its size: a phone stores an upright video as a wide one that is turned. `videoThumbnail` tells. */
export interface VideoInfo {
  durationSeconds: number;
  /** Width over height as encoded, where the file tells. */
  ratio?: number;
}

export interface VideoPlayerProps {
  uri: string;
  /** Plays from the network alone, for a video that may not stay on the phone. */
  uncached?: boolean;
  ref?: Ref<VideoPlayerHandle>;
  style?: StyleProp<ViewStyle>;
  /** "cover" unless given. */
  contentFit?: 'cover' | 'contain' | 'fill';
  paused?: boolean;
  muted?: boolean;
  loop?: boolean;
  rate?: number;
  /** From 0 to 1. */
  volume?: number;
  /** Shows the system's own controls. */
  controls?: boolean;
  /** Plays beside other sound and leaves the audio focus alone. */
  mixWithOthers?: boolean;
  /** Loads only a little ahead, for a clip that is likely to be skipped. */
  shortBuffer?: boolean;
  progressIntervalMs?: number;
  onLoadStart?: () => void;
  onLoad?: (info: VideoInfo) => void;
  onFirstFrame?: () => void;
  onBuffering?: (isBuffering: boolean) => void;
  onProgress?: (seconds: number) => void;
  /** Also at the end of each round of a loop. */
  onEnd?: () => void;
  /** The phone has stopped it, as when the earphones are pulled out. */
  onStopped?: () => void;
  onError?: (error: Error) => void;
}

export const DEFAULT_PROGRESS_INTERVAL_MS = 250;
