import { type Channels, type ColorMatrix, IDENTITY } from './colorMatrix';
import { LINEAR9, type ToneCurve } from './toneCurve';

export const LOOK_GROUPS = ['natural', 'warm', 'cool', 'film', 'bw', 'creative'] as const;

export type LookGroup = (typeof LOOK_GROUPS)[number];

export interface Toning {
  /** The master curve, which runs after each channel's own. */
  cm: ToneCurve;
  cr: ToneCurve;
  cg: ToneCurve;
  cb: ToneCurve;
  /** The split tone's colours for shadows and highlights. Mid-grey is neutral. */
  sh: Channels;
  hi: Channels;
  split: number;
  /** From -1, all shadows, to 1, all highlights. */
  balance: number;
}

export interface LookPreset extends Toning {
  /** Stored in saved settings, so it never changes. */
  id: string;
  label: string;
  group: LookGroup;
  matrix: ColorMatrix;
  vignette?: number;
  grain?: number;
}

const GREY: Channels = [0.5, 0.5, 0.5];
const PLAIN = {
  matrix: IDENTITY,
  cm: LINEAR9,
  cr: LINEAR9,
  cg: LINEAR9,
  cb: LINEAR9,
  sh: GREY,
  hi: GREY,
  split: 0,
  balance: 0,
};

export const definePreset = (
  id: string,
  label: string,
  group: LookGroup,
  recipe: Partial<LookPreset> = {},
): LookPreset => ({ id, label, group, ...PLAIN, ...recipe });
