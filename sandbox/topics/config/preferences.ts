/*
 * Writes the chosen theme or language straight onto the member object and answers with the changed
 * field alone.
 */
import { api } from '../../kit/routes.ts';

api.put('user/me/theme', ({ me, body }) => {
  const change = { theme: body.oneOf('theme', ['pink', 'dark', 'system']) };
  Object.assign(me, change);
  return { data: change };
});

api.put('user/me/language', ({ me, body }) => {
  const change = { lang: body.oneOf('lang', ['en', 'it', 'es', 'fr', 'ru', 'hi', 'zh', 'ar']) };
  Object.assign(me, change);
  return { data: change };
});
