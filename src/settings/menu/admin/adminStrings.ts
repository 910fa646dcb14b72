/*
 * Holds the English wording of the admin user lookup; a translation or rewording has to keep the
 * slots `{id}` and `{n}`. One result has a text of its own, because `results` is worded for a
 * plural.
 */
import { definePack } from '@/i18n/definePack';

export const adminStrings = definePack(
  {
    en: {
      title: 'ADMIN',
      readOnly: 'READ-ONLY',
      lookup: 'USER LOOKUP',
      placeholder: 'username, name or email',
      search: 'SEARCH',
      oneResult: '1 result',
      results: '{n} results',
      adminMark: '  ★ admin',
      noEmail: 'no email',
      id: 'id {id}',
      idAndFollowers: 'id {id} · {n} followers',
      notAuthorized: 'Not authorized (admin only).',
      loadFailed: "Couldn't load users. Tap search to retry.",
      tools: 'FULL ADMIN TOOLS',
      toolsNote:
        'Moderation queue, freezes, refunds and announcements live in the web back-office (full audit trail).',
      openWeb: 'OPEN WEB SUPERADMIN',
    },
  },
  { limited: true },
);
