export interface CastMedia {
  contentUrl: string;
  contentType: string;
  /** Given for an HLS stream only. */
  hlsSegmentFormat?: 'TS';
  streamDuration?: number;
  metadata: { type: 'movie' | 'generic'; title?: string; subtitle?: string; images: { url: string }[] };
}

/** A TV that the phone is connected to. It stays the same object for as long as the connection lasts. */
export interface CastDevice {
  play: (media: CastMedia, startSeconds: number) => Promise<void>;
}

export interface CastButtonProps {
  label: string;
  size: number;
  tint: string;
  testID?: string;
}
