import { definePack } from '@/i18n/definePack';

export const meetingStrings = definePack({
  en: { meetInProgress: 'Meeting in progress', meetEnded: 'Meeting ended', meetJoin: 'Join' },
});
