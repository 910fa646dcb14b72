/*
 * Holds the wording of a meeting invitation and of its two answers in eight languages. There is
 * one sentence for a meeting with a title and one for a meeting without, and inviteText picks
 * between them, so no sentence is left with a gap.
 */
import { definePack } from '@/i18n/definePack';

export const meetInviteStrings = definePack({
  en: {
    meetInviteFrom: '{{name}} invites you to the meeting {{title}}',
    meetInviteFromNoTitle: '{{name}} invites you to a Corvanta meeting',
    meetInviteDecline: 'Decline',
    meetInviteJoin: 'Join',
  },
  it: {
    meetInviteFrom: '{{name}} ti invita alla riunione {{title}}',
    meetInviteFromNoTitle: '{{name}} ti invita a una riunione Corvanta',
    meetInviteDecline: 'Rifiuta',
    meetInviteJoin: 'Partecipa',
  },
  es: {
    meetInviteFrom: '{{name}} te invita a la reunión {{title}}',
    meetInviteFromNoTitle: '{{name}} te invita a una reunión de Corvanta',
    meetInviteDecline: 'Rechazar',
    meetInviteJoin: 'Unirse',
  },
  fr: {
    meetInviteFrom: '{{name}} t’invite à la réunion {{title}}',
    meetInviteFromNoTitle: '{{name}} t’invite à une réunion Corvanta',
    meetInviteDecline: 'Refuser',
    meetInviteJoin: 'Rejoindre',
  },
  ru: {
    meetInviteFrom: '{{name}} приглашает вас на встречу {{title}}',
    meetInviteFromNoTitle: '{{name}} приглашает вас на встречу в Corvanta',
    meetInviteDecline: 'Отклонить',
    meetInviteJoin: 'Войти',
  },
  hi: {
    meetInviteFrom: '{{name}} आपको मीटिंग {{title}} में बुला रहे हैं',
    meetInviteFromNoTitle: '{{name}} आपको Corvanta मीटिंग में बुला रहे हैं',
    meetInviteDecline: 'अस्वीकार करें',
    meetInviteJoin: 'जुड़ें',
  },
  cn: {
    meetInviteFrom: '{{name}} 邀请你参加会议 {{title}}',
    meetInviteFromNoTitle: '{{name}} 邀请你参加 Corvanta 会议',
    meetInviteDecline: '拒绝',
    meetInviteJoin: '加入',
  },
  ar: {
    meetInviteFrom: 'يدعوك {{name}} إلى الاجتماع {{title}}',
    meetInviteFromNoTitle: 'يدعوك {{name}} إلى اجتماع على Corvanta',
    meetInviteDecline: 'رفض',
    meetInviteJoin: 'انضمام',
  },
});
