/*
 * Reads a seasonal skin out of unknown data. Small readers turn each member into a valid value or
 * undefined, and the absent ones are then pruned from the inner records outwards. A bad colour
 * therefore does not cost a banner its valid texts, while a banner with nothing valid disappears,
 * and so does a skin without banner and buttons.
 */
import { isUndefined, omitBy } from 'es-toolkit';

import { readShortText } from '@/config/readShortText';
import { readBoolean, readRecord, type UnknownRecord } from '@/lib/read';

import {
  type ButtonColours,
  type Habillage,
  HABILLAGE_LANGS,
  type HabillageAction,
  MAX_BANNER_TEXT,
  type SkinBanner,
  type SkinButtons,
  type TimeWindow,
} from './Habillage';

const COLOUR = /^#([\da-f]{6}|[\da-f]{8})$/i;
const HTTPS_ADDRESS = /^https:\/\/\S+$/i;
const ROUTE_NAME = /^[A-Za-z]\w{0,59}$/;
/**
 * The `u` flag makes the limit count code points: 🎃 is one, though its string length is 2. A
 * family emoji joined from three people has five and is dropped.
 */
const ICON = /^.{1,4}$/su;
const MAX_URL_LENGTH = 500;
const MAX_PARAMS = 10;
const MAX_PARAM_LENGTH = 200;

/** Drops the absent members. A record that has none left is absent itself. */
function prune<Shape extends UnknownRecord>(record: Shape): Partial<Shape> | undefined {
  // Only undefined is dropped. `visible: false` has to survive, since it is how a skin hides the
  // banner.
  const pruned = omitBy(record, isUndefined);
  return Object.keys(pruned).length > 0 ? pruned : undefined;
}

function readMatching(value: unknown, pattern: RegExp) {
  return typeof value === 'string' && pattern.test(value.trim()) ? value.trim() : undefined;
}

/**
 * `#ff6600` becomes `#FF6600`, while the short `#f60` and names such as `red` give undefined.
 */
const readColour = (value: unknown) => readMatching(value, COLOUR)?.toUpperCase();

function readDateTime(value: unknown) {
  return typeof value === 'string' && !Number.isNaN(Date.parse(value.trim())) ? value.trim() : undefined;
}

function readWindow(sent: UnknownRecord): TimeWindow {
  // An unreadable bound is treated like a missing one, so that side of the window is open.
  return { startAt: readDateTime(sent.startAt), endAt: readDateTime(sent.endAt) };
}

function readTexts(value: unknown): SkinBanner['texts'] {
  const sent = readRecord(value);
  // Chinese may also arrive under `cn`, which is used only if `zh` is missing or null.
  const texts: UnknownRecord = { ...sent, zh: sent.zh ?? sent.cn };
  // A text of 41 characters is dropped, not shortened, and the other languages stay.
  return prune(
    Object.fromEntries(HABILLAGE_LANGS.map((lang) => [lang, readShortText(texts[lang], MAX_BANNER_TEXT)])),
  );
}

function isParam(entry: [string, unknown]): entry is [string, string | number | boolean] {
  const [, value] = entry;
  // Longer strings are dropped whole; objects, arrays and null fail the check below.
  if (typeof value === 'string') return value.length <= MAX_PARAM_LENGTH;
  return typeof value === 'number' || typeof value === 'boolean';
}

function readAction(value: unknown): HabillageAction | undefined {
  const sent = readRecord(value);
  if (sent.type === 'url') {
    const url = readMatching(sent.url, HTTPS_ADDRESS);
    // Measures the address as it was sent, so blanks around it count towards the 500 although
    // `url` is trimmed.
    return url && String(sent.url).length <= MAX_URL_LENGTH ? { type: 'url', url } : undefined;
  }
  const screen = readMatching(sent.screen, ROUTE_NAME);
  if (sent.type !== 'screen' || !screen) return undefined;
  // Cut to ten before the filter, so invalid entries use up places: of 12 sent with the first 3
  // invalid, 7 remain.
  const params = Object.entries(readRecord(sent.params)).slice(0, MAX_PARAMS).filter(isParam);
  return { type: 'screen', screen, ...(params.length > 0 && { params: Object.fromEntries(params) }) };
}

function readBanner(value: unknown): SkinBanner | undefined {
  const sent = readRecord(value);
  // The window is spread in beside the other members, so its missing bounds are pruned with them.
  return prune({
    visible: readBoolean(sent.visible),
    texts: readTexts(sent.texts),
    bgColor: readColour(sent.bgColor),
    textColor: readColour(sent.textColor),
    dotColor: readColour(sent.dotColor),
    icon: readMatching(sent.icon, ICON),
    action: readAction(sent.action),
    ...readWindow(sent),
  });
}

function readButtonColours(value: unknown): ButtonColours | undefined {
  const { bg, text, border } = readRecord(value);
  return prune({ bg: readColour(bg), text: readColour(text), border: readColour(border) });
}

function readButtons(value: unknown): SkinButtons | undefined {
  const sent = readRecord(value);
  return prune({
    enabled: readBoolean(sent.enabled),
    pink: readButtonColours(sent.pink),
    dark: readButtonColours(sent.dark),
    ...readWindow(sent),
  });
}

/** Keeps what is valid of a skin, member by member, so nothing that the server sends can break a screen. */
export function normalizeHabillage(value: unknown): Habillage | undefined {
  const sent = readRecord(value);
  return prune({ fennikBanner: readBanner(sent.fennikBanner), buttons: readButtons(sent.buttons) });
}
