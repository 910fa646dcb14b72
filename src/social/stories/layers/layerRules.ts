import { uniq } from 'es-toolkit';

import type { BoxStyle, LayerContent, LayerKind, Placement, StoryLayer } from './StoryLayer';

/** These stay live over a published story. Every other kind is drawn into its pixels. */
export const INTERACTIVE_KINDS: readonly LayerKind[] = [
  'poll',
  'slider',
  'location',
  'hashtag',
  'mention',
  'link',
  'donation',
  'addYours',
  'music',
  'spotify',
];

export const isInteractive = ({ kind }: Pick<StoryLayer, 'kind'>) => INTERACTIVE_KINDS.includes(kind);

export const newLayerId = () =>
  `s${Date.now().toString(36)}${Math.round(Math.random() * 1_000_000).toString(36)}`;

const DEFAULT_PLACEMENT: Placement = { x: 0.5, y: 0.45, scale: 1, rotation: 0 };

const PLACEMENTS: Partial<Record<LayerKind, Partial<Placement>>> = {
  label: { rotation: -0.08 },
  photo: { y: 0.4 },
  clock: { y: 0.3 },
  date: { y: 0.3 },
  weather: { y: 0.3 },
  poll: { y: 0.55 },
  slider: { y: 0.6 },
  location: { y: 0.6 },
  hashtag: { y: 0.5 },
  mention: { y: 0.55 },
  link: { y: 0.62 },
  donation: { y: 0.62 },
  addYours: { y: 0.6 },
  music: { y: 0.18, scale: 0.9 },
  spotify: { y: 0.7 },
};

/** A new layer, where its kind usually goes unless `placement` says otherwise. */
export function createLayer(content: LayerContent, placement?: Partial<Placement>): StoryLayer {
  return { id: newLayerId(), ...DEFAULT_PLACEMENT, ...PLACEMENTS[content.kind], ...placement, ...content };
}

/** How far apart two layers are put, as a share of the height. */
const GAP = 0.16;

/** Moves a new layer up or down, off those that are there. */
export function besideOthers(layer: StoryLayer, others: readonly StoryLayer[]): StoryLayer {
  const places = [0, 1, -1, 2, -2, 3, -3].map((step) => layer.y + step * GAP);
  const y = places.find(
    (place) => place > 0.1 && place < 0.9 && others.every((other) => Math.abs(other.y - place) >= GAP),
  );
  return { ...layer, y: y ?? layer.y };
}

/** Photos picked together are fanned out, so that each can be seen. */
export const pickedPhotoPlacement = (index: number): Placement => ({
  x: 0.35 + 0.1 * index,
  y: 0.35 + 0.08 * index,
  rotation: index % 2 === 0 ? -0.06 : 0.06,
  scale: 0.9,
});

/** Older texts carry only `background`. */
export const boxStyleOf = (text?: { boxStyle?: BoxStyle; background?: boolean }): BoxStyle =>
  text?.boxStyle ?? (text?.background ? 'solid' : 'plain');

export const mentionedUserIds = (layers: readonly StoryLayer[]) =>
  uniq(layers.flatMap((layer) => (layer.kind === 'mention' ? [layer.userId] : [])));
