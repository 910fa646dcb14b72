import { ToastAndroid } from 'react-native';

export interface ToastService {
  SHORT: number;
  LONG: number;
  /** Any duration but `LONG` is short. */
  show: (text: string, duration?: number) => void;
}

export const toastService: ToastService = {
  SHORT: 0,
  LONG: 1,
  show: (text, duration) =>
    ToastAndroid.show(text, duration === toastService.LONG ? ToastAndroid.LONG : ToastAndroid.SHORT),
};
