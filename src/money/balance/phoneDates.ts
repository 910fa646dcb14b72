import { deviceInfo } from '@/platform/deviceInfo';

/** Like their amounts, the balance screens write dates the phone's way, whatever the app's language. */
export const phoneDate = (time: Date | string, options?: Intl.DateTimeFormatOptions) =>
  new Date(time).toLocaleDateString(deviceInfo.locale(), options);

export const phoneTime = (time: string) =>
  new Date(time).toLocaleTimeString(deviceInfo.locale(), { hour: '2-digit', minute: '2-digit' });

export const phoneDateTime = (time: Date | string, options?: Intl.DateTimeFormatOptions) =>
  new Date(time).toLocaleString(deviceInfo.locale(), options);
