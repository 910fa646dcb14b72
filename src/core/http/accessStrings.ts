import { definePack } from '@/i18n/definePack';

export const accessStrings = definePack({
  en: {
    profileIncomplete: 'Add a profile photo and a cover to use Corvanta',
    blockedUntil: 'Access temporarily blocked. Try again after {time} or contact {email}',
    blocked: "Access blocked for security reasons. If you think it's a mistake, contact {email}",
  },
});
