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
  /** Answers false when the TV goes on with a film, which a clip does not end. */
  play: (media: CastMedia, startSeconds: number) => Promise<boolean>;
}

/** What a TV was given last, by its `contentUrl`. */
export interface CastProgress {
  url?: string;
  /** How far the TV has come. */
  seconds?: number;
  /** It no longer shows that: it came to its end, or another phone chose. */
  isOver?: boolean;
}

export interface CastButtonProps {
  label: string;
  size: number;
  tint: string;
  testID?: string;
}
