/*
 * Holds the English wording for linking social accounts and importing posts, error texts included.
 * Components read it with usePack(importStrings), and useAccountLink hands the whole pack to
 * socialImportError to turn a failure into a text. Entries with double braces are templates, which
 * the caller completes with fill. The step texts have to agree with what the verification accepts,
 * since they are the only instructions a member gets on the card.
 */
import { definePack } from '@/i18n/definePack';

/**
 * A name in double braces has to match the key the caller gives to fill: ImportForm passes left
 * for simLeft, so with a limit of 5 and 2 used it reads '3 imports left today', and PreviewCard
 * passes author for simNotYours. The screen tests find fields and buttons by these very texts,
 * such as 'Get code' or 'Paste the link of your post', so new wording here has to be carried over
 * to them. The Instagram and TikTok steps allow a code in the bio, where a post link can be left
 * out, while the step for X asks for a post and its link.
 */
export const importStrings = definePack({
  en: {
    simImportedFrom: 'Imported from {{platform}}',
    simOriginallyOn: 'originally posted on {{date}}',

    simAccounts: 'Social accounts',
    simIntro:
      'Add your username and prove the account is yours with a short code. No social login, no app permissions.',
    simVerified: 'Verified',
    simRevoked: 'Revoked',
    simPending: 'Not verified',
    simUsername: 'Username',
    simUsernamePh: 'yourname',
    simGetCode: 'Get code',
    simCodeTitle: 'Your code',
    simCopy: 'Copy',
    simCopied: 'Code copied',
    simStepIg:
      'Put the code in your Instagram bio, save and tap Verify. Or put it in the caption of one of your public posts and paste the post link. You can remove it afterwards.',
    simStepX:
      'Publish a post on X containing the code (you can delete it after verification), then paste its link and tap Verify.',
    simStepTiktok:
      "Put the code in your TikTok profile bio (Edit profile › Bio), save and tap Verify. If we can't read your bio, paste here the link of ANY video of yours: we only use it to read your bio. Or put the code in the caption of one of your videos and paste its link.",
    simLinkPh: 'Paste the link of your post',
    simLinkTiktokPh: 'Link of one of your videos (optional)',
    simLinkOptionalPh: 'Post link (optional)',
    simPaste: 'Paste',
    simVerify: 'Verify',
    simVerifiedToast: 'Account verified',
    simImportShort: 'Import a post',
    simChange: 'Change username',
    simRemove: 'Remove',
    simRemoveQ: 'Remove this account? You can add it again later.',
    simCancel: 'Cancel',

    simImportTitle: 'Import',
    simNeedAccount:
      'To import, first verify your Instagram, X or TikTok account. It takes a minute and needs no login.',
    simImportIntro:
      'Paste the link of one of your posts. You can import only posts from your verified accounts.',
    simImportIntroOpen: 'Paste the link of a public post from Instagram, X or TikTok.',
    simLeft: '{{left}} imports left today',
    simRights: 'I confirm the video is mine or I have the right to publish it.',
    simPreview: 'Preview',
    simDownloading: 'Copying photos and videos… videos can take a minute.',
    simNotYours:
      'The author of this post is @{{author}}, not your verified account: publish it only if you have the right to.',
    simCaption: 'Caption',
    simPublish: 'Publish',
    simPublished: 'Imported! Your post is live.',

    simErrGeneric: 'Something went wrong. Try again.',
    simErrDisabled: 'Importing is not available right now.',
    simErrBadLink: 'Paste the link of one of your posts.',
    simErrBadUsername: 'Enter a valid username.',
    simErrWrongPlatform: 'This link belongs to a different network.',
    simErrNotVerified: 'Verify your account on this network first.',
    simErrNotOwner: 'This post is not from your verified account.',
    simErrNotOwnerWho: 'This post is by @{{author}}, but your account is @{{expected}}.',
    simErrRights: 'Confirm that you have the right to publish this post.',
    simErrAlready: 'You have already imported this post.',
    simErrLimit: "You have reached today's import limit. Try again tomorrow.",
    simErrRate: 'Too many attempts. Wait a moment and try again.',
    simErrUnavailable: "We can't open this post. Check that it is public and still online.",
    simErrBusy: 'Importing is busy right now. Try again in a few minutes.',
    simErrBusyVerify: '{{platform}} is not answering. Tap Verify again in a few minutes.',
    simErrNoMedia: 'This post has no photos or videos to import.',
    simErrTooLarge: 'The photos or videos of this post are too large.',
    simErrTooLong: 'This video is too long to import.',
    simErrCodeNotFound: "We couldn't find the code on {{platform}}. Check that you saved it and try again.",
    simErrCodeExpired: 'The code has expired. Get a new one.',
    simErrTaken: 'Another member has already verified this account.',
    simErrNeedLink: 'Paste the link of a post that contains the code.',
    simErrBioBlockedIg:
      "We can't read your bio. Put the code in the caption of a public post and paste its link.",
    simErrBioBlockedTiktok:
      "We can't read your TikTok bio. Paste the link of any of your videos and tap Verify.",
    simErrProfileNotFound: "We couldn't find this profile on {{platform}}. Check the username.",
    simErrPreviewGone: 'This preview has expired. Close it and preview the post again.',
  },
});
