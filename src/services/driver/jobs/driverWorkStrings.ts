import { definePack } from '@/i18n/definePack';

export const driverWorkStrings = definePack({
  en: { secondsLeft: '{n} s left' },
  it: { secondsLeft: 'ancora {n} s' },
  es: { secondsLeft: 'quedan {n} s' },
  fr: { secondsLeft: 'encore {n} s' },
  ru: { secondsLeft: 'осталось {n} с' },
  hi: { secondsLeft: '{n} सेकंड बाकी' },
  cn: { secondsLeft: '剩余 {n} 秒' },
  ar: { secondsLeft: 'بقي {n} ث' },
});
