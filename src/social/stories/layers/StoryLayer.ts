export interface Placement {
  /** The centre, as fractions of the media rectangle from its left and top edges. */
  x: number;
  y: number;
  scale: number;
  /** Radians, clockwise. */
  rotation: number;
}

export const BOX_STYLES = ['plain', 'solid', 'soft', 'outline'] as const;
export const TEXT_ALIGNS = ['center', 'left', 'right'] as const;

export type BoxStyle = (typeof BOX_STYLES)[number];
export type TextAlign = (typeof TEXT_ALIGNS)[number];

export interface Venue {
  id?: string;
  name: string;
  city: string | null;
  address: string | null;
  category: string | null;
  lat?: number;
  lng?: number;
}

/** What each kind of layer holds. `STYLE_CYCLE` lists the values of `style`, `tone`, `frame` and `unit`. */
export interface LayerFields {
  text: {
    text: string;
    font: string;
    color: string;
    boxStyle?: BoxStyle;
    background?: boolean;
    align?: TextAlign;
  };
  emoji: { text: string };
  label: { text: string; tone?: string };
  /** A picked photo or a GIF. */
  photo: { uri: string; aspect?: number; frame?: string };
  clock: { time: string; style?: string };
  date: { label: string; style?: string };
  weather: { tempC: number; code: number; isDay: boolean; unit?: string };
  poll: { question: string; options: string[] };
  slider: { question: string; emoji: string };
  location: { venue: Venue; style?: string };
  hashtag: { tag: string; style?: string };
  mention: { userId: string; username: string; style?: string };
  link: { url: string; domain: string; label?: string };
  donation: { url: string; domain: string; label?: string; title?: string };
  /** The chain ids name the story and the sticker that started the chain which this one joins. */
  addYours: { prompt: string; chainStoryId?: string; chainStickerId?: string };
  music: { music: { trackId: number; title?: string; artist?: string }; style?: string };
  spotify: {
    track: { id: string; name: string; artists: string; image?: string; url: string };
    style?: string;
  };
}

export type LayerKind = keyof LayerFields;

/** A layer's kind and own fields, without its id and placement. */
export type LayerContent<Kind extends LayerKind = LayerKind> = {
  [K in Kind]: { kind: K } & LayerFields[K];
}[Kind];

/** One thing on top of a story's media. `StoryLayer<'poll'>` is a layer of one kind. */
export type StoryLayer<Kind extends LayerKind = LayerKind> = LayerContent<Kind> & Placement & { id: string };
