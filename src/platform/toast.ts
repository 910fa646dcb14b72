import { sumBy } from 'es-toolkit';
import { PixelRatio, ToastAndroid } from 'react-native';

import { appState, whenActive } from './appState';
import { showOnceSeen } from './heldAlerts';

export interface ToastService {
  SHORT: number;
  LONG: number;
  /** Any duration but `LONG` is short. */
  show: (text: string, duration?: number) => void;
  /** Whether a toast shows all of the text. */
  fits: (text: string) => boolean;
}

/** Android cuts a toast after its second line. */
const MOST_LINES = 2;
const LETTERS_OF_A_LINE = 32.5;

/** Chinese is twice as wide. */
const lettersOf = (text: string) => text.length + (text.match(/[\u2e80-\uffef]/g)?.length ?? 0);

/** What is told again once the member is back. */
const waiting = new Set<string>();

/** One that comes over another app is easily missed, and nobody sees it while the display is off. */
async function repeatOnReturn(text: string, show: () => void) {
  if (waiting.has(text)) return;
  waiting.add(text);
  await whenActive();
  waiting.delete(text);
  showOnceSeen(show);
}

export const toastService: ToastService = {
  SHORT: 0,
  LONG: 1,
  show(text, duration) {
    const length = duration === toastService.LONG ? ToastAndroid.LONG : ToastAndroid.SHORT;
    const show = () => ToastAndroid.show(text, length);
    show();
    if (appState.current() !== 'active') repeatOnReturn(text, show).catch(console.warn);
  },
  fits(text) {
    const widthOf = (line: string) => (lettersOf(line) * PixelRatio.getFontScale()) / LETTERS_OF_A_LINE;
    return sumBy(text.split('\n'), (line) => Math.ceil(widthOf(line))) <= MOST_LINES;
  },
};
