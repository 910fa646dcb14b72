/*
 * Chooses the view that draws a story layer. The switch on `kind` also narrows the layer's type,
 * so that a view receives the fields of its own kind. Stickers that respond over a published story
 * get `live` as well, while the others are given only their layer.
 */
import type { LayerViewProps } from './StickerLive';
import { AddYoursView } from './views/AddYoursView';
import { ClockView } from './views/ClockView';
import { DonationView } from './views/DonationView';
import { MusicView } from './views/MusicView';
import { PhotoView } from './views/PhotoView';
import { PillView } from './views/PillView';
import { PollView } from './views/PollView';
import { SliderView } from './views/SliderView';
import { SpotifyView } from './views/SpotifyView';
import { DateView, EmojiView, LabelView, WeatherView } from './views/stamps';
import { TextView } from './views/TextView';

export function LayerView({ layer, live }: LayerViewProps) {
  switch (layer.kind) {
    case 'text':
      return <TextView layer={layer} />;
    case 'emoji':
      return <EmojiView layer={layer} />;
    case 'label':
      return <LabelView layer={layer} />;
    case 'photo':
      return <PhotoView layer={layer} />;
    case 'clock':
      return <ClockView layer={layer} />;
    case 'date':
      return <DateView layer={layer} />;
    case 'weather':
      return <WeatherView layer={layer} />;
    case 'poll':
      // From here on the cases are those of `INTERACTIVE_KINDS`, so a kind added there needs
      // `live` passed on too.
      return <PollView layer={layer} live={live} />;
    case 'slider':
      return <SliderView layer={layer} live={live} />;
    case 'location':
    case 'hashtag':
    case 'mention':
    case 'link':
      return <PillView layer={layer} live={live} />;
    case 'donation':
      return <DonationView layer={layer} live={live} />;
    case 'addYours':
      return <AddYoursView layer={layer} live={live} />;
    case 'music':
      return <MusicView layer={layer} live={live} />;
    case 'spotify':
      return <SpotifyView layer={layer} live={live} />;
    // Each `LayerKind` has a case above, so only a kind from outside the type gets here, and it
    // draws nothing.
    default:
      return null;
  }
}
