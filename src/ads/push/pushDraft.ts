/*
 * Sets the shape and length limits of a push draft; suggested texts pass through `cutText` with
 * those limits.
 */
import { cutText } from '@/lib/cutText';

export interface PushDraft {
  title: string;
  body: string;
}

export const EMPTY_PUSH: PushDraft = { title: '', body: '' };
export const MAX_TITLE_LENGTH = 50;
export const MAX_BODY_LENGTH = 180;

export const suggestedPush = (title = '', body = ''): PushDraft => ({
  title: cutText(title, MAX_TITLE_LENGTH),
  body: cutText(body, MAX_BODY_LENGTH),
});
