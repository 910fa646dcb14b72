/*
 * Holds the short texts that tell whether a meeting is running or over, and the word for joining
 * it, in eight languages.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The same keys stand under each language, so a new text has to be added eight times to keep them
 * even.
 */
export const meetingStrings = definePack({
  en: { meetInProgress: 'Meeting in progress', meetEnded: 'Meeting ended', meetJoin: 'Join' },
  it: {
    meetInProgress: 'Riunione in corso',
    meetEnded: 'Riunione terminata',
    meetJoin: 'Partecipa',
  },
  es: {
    meetInProgress: 'Reunión en curso',
    meetEnded: 'Reunión finalizada',
    meetJoin: 'Unirse',
  },
  fr: {
    meetInProgress: 'Réunion en cours',
    meetEnded: 'Réunion terminée',
    meetJoin: 'Rejoindre',
  },
  ru: {
    meetInProgress: 'Идёт встреча',
    meetEnded: 'Встреча завершена',
    meetJoin: 'Войти',
  },
  hi: {
    meetInProgress: 'मीटिंग जारी है',
    meetEnded: 'मीटिंग खत्म हुई',
    meetJoin: 'जुड़ें',
  },
  cn: {
    meetInProgress: '会议进行中',
    meetEnded: '会议已结束',
    meetJoin: '加入',
  },
  ar: {
    meetInProgress: 'الاجتماع جارٍ',
    meetEnded: 'انتهى الاجتماع',
    meetJoin: 'انضمام',
  },
});
