/*
 * Answers help questions with fixed replies, without a language model. The last message of a chat
 * is matched against a list of patterns, the first match supplies the text and its action buttons,
 * and a general reply covers the rest. A counter for each member limits the number of answers and
 * is returned with every reply.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';

const DAILY_LIMIT = 20;

const usage = createMemberState(() => ({ usedToday: 0 }));

interface Answer {
  /**
   * Tested against a lowercased question, so patterns must be written in lower case. They carry no
   * g flag, which would make test remember its position between requests.
   */
  about: RegExp;
  reply: string;
  /**
   * Action id to button label.
   */
  actions: Record<string, string>;
}

/**
 * Order decides when several patterns match. "video call" has to reach the meeting entry before
 * the plain "video" one, and "pay for my order" gets the wallet reply, not the one about orders.
 */
const ANSWERS: Answer[] = [
  {
    about: /\bsell|store\b/,
    reply: 'Open a store, wait for its approval, then add your first product. Buyers find it on Zibbo.',
    actions: { create_store: 'Create a store', zibbo: 'Open Zibbo' },
  },
  {
    about: /gift/,
    reply: 'Gift cards are in the wallet. You pay for them with your balance.',
    actions: { gift_cards: 'Gift cards', wallet: 'Open the wallet' },
  },
  {
    about: /wallet|top up|money|pay\b/,
    reply: 'Open the wallet and tap "Top up". You can pay by card or by bank transfer.',
    actions: { wallet: 'Open the wallet', bank: 'Open the bank', wallet_history: 'My movements' },
  },
  {
    about: /invite|friends/,
    reply: 'Share your invitation link. Everyone who joins with it shows in your group.',
    actions: { invite_friends: 'Invite friends' },
  },
  {
    about: /password/,
    reply: 'You change your password in the settings. You need the current one.',
    actions: { change_password: 'Change password', settings: 'Open settings' },
  },
  {
    about: /private|privacy/,
    reply: 'Turn on "Private account" in the settings. Only people you approve then see your posts.',
    actions: { settings: 'Open settings', follow_requests: 'Follow requests' },
  },
  {
    about: /meeting|video call/,
    reply: 'Open a chat and tap the camera. Everybody in the chat can join the meeting.',
    actions: { chats: 'Open chats', create_group: 'Create a group' },
  },
  {
    about: /order|parcel|refund/,
    reply: 'Your orders show where each parcel is. You ask for a refund there too.',
    actions: { my_orders: 'My orders', refunds: 'My refunds' },
  },
  {
    about: /video|animate/,
    reply: 'The studio makes a short video from a photo, a text or one of your products.',
    actions: { ai_video: 'Create AI video', ai_video_list: 'My AI videos' },
  },
];

/**
 * Used when no pattern matches; it counts towards the limit like any other answer.
 */
const OTHERWISE: Omit<Answer, 'about'> = {
  reply: 'I am not sure about this one. The help center may know, and our team answers every message.',
  actions: { help_center: 'Help center', report_problem: 'Write to us' },
};

api.get('corvai/me', ({ me }) => ({ data: { ...usage(me.id), dailyLimit: DAILY_LIMIT } }));

api.post('corvai/chat', ({ me, body }) => {
  // Earlier messages are ignored. No messages, or an empty last one, is refused below without
  // using up a question.
  const question = body.records('messages').at(-1)?.text('content').toLowerCase();
  if (!question) return refuse(422, 'CORVAI_BAD_INPUT');
  const used = usage(me.id);
  // Checked before counting: at 19 used the twentieth question is answered, and the next one is
  // refused.
  if (used.usedToday >= DAILY_LIMIT) refuse(429, 'CORVAI_LIMIT');
  used.usedToday += 1;

  const { reply, actions } = ANSWERS.find(({ about }) => about.test(question)) ?? OTHERWISE;
  // The usage is spread after the increment, so the first reply already reports usedToday as 1.
  return {
    data: {
      reply,
      actions: Object.entries(actions).map(([id, label]) => ({ id, label })),
      ...used,
      dailyLimit: DAILY_LIMIT,
    },
  };
});
