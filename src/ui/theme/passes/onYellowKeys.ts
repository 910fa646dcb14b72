/*
 * Infers from style names which texts lie on a yellow fill, as a sheet does not say how its styles
 * are nested. Known suffixes are stripped from fills and texts, and equal remainders are taken to
 * belong together.
 */
import { colorKey } from '@/ui/theme/colorKey';
import { YELLOW_BACKGROUNDS } from '@/ui/theme/lightDesign';

import type { Style } from './style';

const TEXT_NAME = /text|txt|label|title|value|count/i;
const STATE_NAME = /active|selected/i;
const STATE_SUFFIX = /(active|selected)$/i;
const MIN_CORE_LENGTH = 3;

function baseOfYellow(name: string) {
  return name.toLowerCase().replace(/(active|selected|btn|button|box|container|wrap|wrapper|bg)+$/, '');
}

function baseOfText(name: string) {
  return baseOfYellow(name.replace(/(text|txt|label|title|value|count|active|selected)+$/i, ''));
}

/** The text styles of a sheet that, going by their names, sit on one of its yellow fills. */
export function onYellowKeys(sheet: Record<string, Style>): Set<string> {
  const names = Object.keys(sheet);
  const fills = names
    .filter((name) => YELLOW_BACKGROUNDS.has(colorKey(sheet[name]?.backgroundColor)))
    .map((name) => ({ core: baseOfYellow(name), isState: STATE_SUFFIX.test(name) }))
    .filter(({ core }) => core.length >= MIN_CORE_LENGTH);

  // With a yellow `chipActive`, `chipTextActive` matches through the core `chip`, but `chipText`
  // does not: a fill for a state counts only for texts that name a state.
  const sitsOnFill = (name: string) =>
    fills.some(({ core, isState }) => core === baseOfText(name) && (!isState || STATE_NAME.test(name)));
  return new Set(names.filter((name) => TEXT_NAME.test(name) && sitsOnFill(name)));
}
