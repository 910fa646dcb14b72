/*
 * Holds the wording of the meeting card in eight languages, as one pack that MeetingCard reads
 * through usePack. Each language has the same five keys: two for the state, one for the button and
 * two for the badges.
 */
import { definePack } from '@/i18n/definePack';

/**
 * MeetingCard reads these keys by name, so a key that is renamed has to change there as well. The
 * state texts are followed by a dot and the time, as in 'Meeting ended · 10:30', which is why they
 * have no full stop.
 */
export const meetingCardStrings = definePack({
  en: {
    meetInProgress: 'Meeting in progress',
    meetEndedShort: 'Meeting ended',
    meetJoin: 'Join',
    meetRecordingBadge: 'Recording',
    meetLockedBadge: 'Locked',
  },
  it: {
    meetInProgress: 'Riunione in corso',
    meetEndedShort: 'Riunione terminata',
    meetJoin: 'Partecipa',
    meetRecordingBadge: 'Registrazione',
    meetLockedBadge: 'Bloccata',
  },
  es: {
    meetInProgress: 'Reunión en curso',
    meetEndedShort: 'Reunión finalizada',
    meetJoin: 'Unirse',
    meetRecordingBadge: 'Grabando',
    meetLockedBadge: 'Bloqueada',
  },
  fr: {
    meetInProgress: 'Réunion en cours',
    meetEndedShort: 'Réunion terminée',
    meetJoin: 'Rejoindre',
    meetRecordingBadge: 'Enregistrement',
    meetLockedBadge: 'Verrouillée',
  },
  ru: {
    meetInProgress: 'Идёт встреча',
    meetEndedShort: 'Встреча завершена',
    meetJoin: 'Войти',
    meetRecordingBadge: 'Запись',
    meetLockedBadge: 'Закрыта',
  },
  hi: {
    meetInProgress: 'मीटिंग जारी है',
    meetEndedShort: 'मीटिंग खत्म हुई',
    meetJoin: 'जुड़ें',
    meetRecordingBadge: 'रिकॉर्डिंग',
    meetLockedBadge: 'लॉक है',
  },
  cn: {
    meetInProgress: '会议进行中',
    meetEndedShort: '会议已结束',
    meetJoin: '加入',
    meetRecordingBadge: '录制中',
    meetLockedBadge: '已锁定',
  },
  ar: {
    meetInProgress: 'الاجتماع جارٍ',
    meetEndedShort: 'انتهى الاجتماع',
    meetJoin: 'انضمام',
    meetRecordingBadge: 'تسجيل',
    meetLockedBadge: 'مقفل',
  },
});
