/*
 * Gives the Arabic texts for choosing a username and for following.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

/**
 * The body names the same five actions as the English one, so a change to that list belongs in
 * both.
 */
export const profile: Translation<typeof english> = {
  chooseUsernameBody: 'اختر اسم مستخدم للنشر والتعليق والإعجاب والمتابعة والمراسلة على Corvanta.',
  chooseUsernameCta: 'اختيار اسم المستخدم',
  chooseUsernameTitle: 'اختر اسم مستخدم لتشارك',
  pvRequestSent: 'تم إرسال الطلب',
  title_follow: 'متابعة',
  title_unfollow: 'إلغاء المتابعة',
  followers: 'المتابعون',
};
