/*
 * Plays a fixed set of subtitles into a meeting, as if somebody were speaking. The route checks
 * that the caller asks for their own identity and is inside the meeting, then speak sends a status
 * at once and schedules the sentences with timers.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { later } from '../../kit/state.ts';
import { isInside, type Meeting, meetingOf, sayInRoom } from '../../world/calls/meetings.ts';

const TOPIC = 'cq-captions';
const FIRST_MS = 700;
const SENTENCE_MS = 4500;
const HALF_MS = 1000;

/** What Maya says in every meeting that is subtitled. */
const SCRIPT = [
  {
    en: 'Thanks for coming, everybody.',
    it: 'Grazie a tutti di essere qui.',
    es: 'Gracias a todos por venir.',
    fr: 'Merci à tous d’être venus.',
    ru: 'Спасибо всем, что пришли.',
    hi: 'आने के लिए आप सबका धन्यवाद।',
    cn: '感谢大家的到来。',
    ar: 'شكرًا لحضوركم جميعًا.',
  },
  {
    en: 'Let me show you the new sketches.',
    it: 'Vi mostro i nuovi schizzi.',
    es: 'Os enseño los nuevos bocetos.',
    fr: 'Je vous montre les nouveaux croquis.',
    ru: 'Покажу вам новые эскизы.',
    hi: 'मैं आपको नए स्केच दिखाती हूँ।',
    cn: '我给大家看看新的草图。',
    ar: 'سأريكم الرسومات الجديدة.',
  },
  {
    en: 'Which one do you like best?',
    it: 'Quale vi piace di più?',
    es: '¿Cuál os gusta más?',
    fr: 'Lequel préférez-vous ?',
    ru: 'Какой вам нравится больше?',
    hi: 'आपको कौन सा सबसे अच्छा लगा?',
    cn: '你们最喜欢哪一张？',
    ar: 'أيها أعجبكم أكثر؟',
  },
];

/**
 * Sends to one identity. Each sentence goes out twice: its first three words as interim, then the
 * whole text with all translations as final. For index 1 these come after 700 + 4500 = 5200 ms and
 * 6200 ms.
 */
function speak(meeting: Meeting, identity: string): void {
  const say = (message: object) => sayInRoom(meeting, TOPIC, { v: 1, ...message }, identity);
  say({ type: 'status', active: true });
  for (const [index, tr] of SCRIPT.entries()) {
    // Built once per sentence, outside the timers, so the interim and final messages share an id.
    // The index keeps ids apart when the clock gives the same millisecond.
    const sentence = { id: `${Date.now()}-${index}`, name: 'Maya', speaker: 'maya', src: 'en' };
    later(FIRST_MS + index * SENTENCE_MS, () =>
      say({ ...sentence, type: 'interim', text: tr.en.split(' ').slice(0, 3).join(' ') }),
    );
    later(FIRST_MS + index * SENTENCE_MS + HALF_MS, () =>
      say({ ...sentence, type: 'final', text: tr.en, tr }),
    );
  }
}

api.post('meeting-captions/:code', ({ me, params, body }) => {
  const meeting = meetingOf(params.code);
  const identity = body.text('identity');
  if (identity !== String(me.id)) refuse(403, 'CAPTIONS_NOT_YOURS');
  if (!isInside(meeting, me.id)) refuse(409, 'CAPTIONS_NOT_IN_ROOM');
  // An absent, null or empty language starts no speech, and the request still succeeds.
  if (body.raw.lang) speak(meeting, identity);
  return { data: { lang: body.raw.lang ?? null } };
});
