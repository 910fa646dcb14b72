import { PixelRatio, ToastAndroid } from 'react-native';

export interface ToastService {
  SHORT: number;
  LONG: number;
  /** Any duration but `LONG` is short. */
  show: (text: string, duration?: number) => void;
  /** Whether a toast shows all of the text. */
  fits: (text: string) => boolean;
}

/** Android cuts a toast after its second line. */
const LETTERS_OF_TWO_LINES = 65;

/** Chinese is twice as wide. */
const lettersOf = (text: string) => text.length + (text.match(/[\u2e80-\uffef]/g)?.length ?? 0);

export const toastService: ToastService = {
  SHORT: 0,
  LONG: 1,
  show: (text, duration) =>
    ToastAndroid.show(text, duration === toastService.LONG ? ToastAndroid.LONG : ToastAndroid.SHORT),
  fits: (text) => lettersOf(text) * PixelRatio.getFontScale() <= LETTERS_OF_TWO_LINES,
};
