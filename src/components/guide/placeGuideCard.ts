/*
 * Works out the width and position of the guide's card from the window size and the measured
 * control.
 */
import type { TargetRect } from './guideTargets';

const MAX_WIDTH = 300;
/**
 * An assumed height, as the card is placed without being measured.
 */
const EXPECTED_HEIGHT = 200;
const SIDE_MARGIN = 16;
const TOP_MARGIN = 24;
const GAP = 14;
const RISE_FROM_CENTRE = 110;

/** Below the control when there is room, else above it; centred when there is no control. */
export function placeGuideCard(screen: { width: number; height: number }, target: TargetRect | undefined) {
  const width = Math.min(MAX_WIDTH, screen.width - 2 * SIDE_MARGIN);
  if (!target) return { width, left: (screen.width - width) / 2, top: screen.height / 2 - RISE_FROM_CENTRE };

  const centred = target.x + (target.w - width) / 2;
  // Keeps the card within the side margins: a control 44 wide at x 0 would centre it at -128,
  // which becomes 16.
  const left = Math.max(SIDE_MARGIN, Math.min(centred, screen.width - width - SIDE_MARGIN));
  const below = target.y + target.h + GAP;
  const above = Math.max(TOP_MARGIN, target.y - GAP - EXPECTED_HEIGHT);
  return { width, left, top: below + EXPECTED_HEIGHT < screen.height ? below : above };
}
