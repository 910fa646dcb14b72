/*
 * Shows a toast as a floating element at the bottom of the page, for 3.5 seconds if `LONG` was
 * asked for and 2 otherwise.
 */
import { element } from './browser/element';
import { showFloating } from './browser/showFloating';
import type { ToastService } from './toast';

const SHORT_MS = 2000;
const LONG_MS = 3500;

export const toastService: ToastService = {
  SHORT: 0,
  LONG: 1,
  show(text, duration) {
    const toast = element('div', { className: 'device-toast', role: 'status', dir: 'auto' }, text);
    showFloating('bottom', toast, duration === toastService.LONG ? LONG_MS : SHORT_MS);
  },
  fits: () => true,
};
