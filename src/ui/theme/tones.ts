import { P } from './P';

/** A soft fill and the ink that reads on it, for each kind of status. */
export const TONES = {
  neutral: { fill: P.surfaceAlt, ink: P.mute },
  accent: { fill: P.yellowSoft, ink: P.accent },
  info: { fill: P.infoSoft, ink: P.info },
  success: { fill: P.successSoft, ink: P.success },
  warning: { fill: P.warningSoft, ink: P.warning },
  danger: { fill: P.dangerSoft, ink: P.danger },
};

export type Tone = keyof typeof TONES;
