/*
 * Turns a location, hashtag, mention or link layer into a Pill. The kind picks the text, colorsOf
 * turns the layer's style into colours, and a press calls live.onOpen when there is one.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';

import { Pill } from './Pill';

const WHITE = { bg: PAINT.white, fg: PAINT.ink };

const COLORS: Record<string, { bg: string; fg: string; border?: string }> = {
  yellow: { bg: PAINT.yellow, fg: PAINT.ink },
  red: { bg: PAINT.red, fg: PAINT.white },
  glass: { bg: PAINT.glass, fg: PAINT.white, border: PAINT.white },
};

/**
 * The hasOwn test keeps a style such as 'constructor' from finding an inherited member; an unknown
 * style falls back to WHITE.
 */
const colorsOf = (style = 'white') => (Object.hasOwn(COLORS, style) && COLORS[style]) || WHITE;

export function PillView({ layer, live }: LayerViewProps<'location' | 'hashtag' | 'mention' | 'link'>) {
  const onPress = live?.onOpen;
  switch (layer.kind) {
    case 'location':
      return <Pill icon="map-pin" text={layer.venue.name} {...colorsOf(layer.style)} onPress={onPress} />;
    case 'hashtag':
      return <Pill text={`#${layer.tag}`} {...colorsOf(layer.style)} onPress={onPress} />;
    case 'mention':
      // A mention without a style is yellow, while the other kinds fall to white.
      return <Pill text={`@${layer.username}`} {...colorsOf(layer.style ?? 'yellow')} onPress={onPress} />;
    // The first of label, domain and url that is not empty is shown; an empty label is passed over
    // too.
    case 'link':
      return (
        <Pill icon="link" text={layer.label || layer.domain || layer.url} {...WHITE} onPress={onPress} />
      );
  }
}
