import { api } from '../../kit/routes.ts';

api.get('user/me/referral-link', ({ me }) => {
  const code = `CVQ${String(me.id).padStart(5, '0')}`;
  return { data: { code, url: `https://corvanta.example/join?ref=${code}` } };
});
