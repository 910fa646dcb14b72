/*
 * Brings analytics events into a plain, bounded form. Names and screens are reduced to a small set
 * of characters, and properties pass only if both key and value look harmless. What fails is left
 * out without an error.
 */
import { isPlainObject } from 'es-toolkit';

import { readShortText } from '@/config/readShortText';

type PropValue = string | number | boolean;

export interface AnalyticsEvent {
  name: string;
  screen?: string;
  prevScreen?: string;
  props?: Record<string, PropValue>;
  at: number;
}

const MAX_NAME_LENGTH = 48;
const MAX_SCREEN_LENGTH = 64;
const MAX_PROPS = 8;
const MAX_PROP_LENGTH = 48;
const PROP_KEY = /^\w{1,24}$/;
// Matches inside words too: losing "shipping" is better than letting "newPin" through.
const PERSONAL_KEY = /mail|phone|name|address|token|password|pin|code|secret|wallet|iban|card|otp|ref/i;
const PERSONAL_TEXT = /@|0x[\da-f]{20}|https?:\/\//i;

/**
 * ' Sign Up! ' becomes 'sign up!', then 'sign_up_', then 'sign_up'. A name of which nothing is
 * left becomes 'event'.
 */
export function eventName(name = ''): string {
  const plain = name
    .trim()
    .toLowerCase()
    .replace(/[^\w.:-]+/g, '_')
    .replace(/^_+|_+$/g, '');
  return plain.slice(0, MAX_NAME_LENGTH) || 'event';
}

export function screenName(route = ''): string {
  return route.replace(/[^\w.:/-]+/g, '_').slice(0, MAX_SCREEN_LENGTH);
}

/**
 * NaN and the infinities are dropped, as is a text that holds an @, a link or a long hexadecimal
 * number.
 */
function readHarmlessValue(value: unknown): PropValue | undefined {
  if (typeof value === 'boolean' || (typeof value === 'number' && Number.isFinite(value))) return value;
  const text = readShortText(value, MAX_PROP_LENGTH);
  return text && !PERSONAL_TEXT.test(text) ? text : undefined;
}

/** The first few properties that cannot identify a member. */
export function harmlessProps(props: unknown): AnalyticsEvent['props'] {
  if (!isPlainObject(props)) return undefined;
  const kept = Object.entries(props).flatMap(([key, sent]) => {
    const value = readHarmlessValue(sent);
    return value !== undefined && PROP_KEY.test(key) && !PERSONAL_KEY.test(key)
      ? [[key, value] as const]
      : [];
  });
  // The limit comes after the filter, so dropped properties take none of the eight places.
  return kept.length > 0 ? Object.fromEntries(kept.slice(0, MAX_PROPS)) : undefined;
}
