/*
 * Holds the texts of the wallet cards: the member's card, the top-up rules, the earning rules and
 * the migration from the old app. Components read them through usePack, and tests ask for a
 * language with in. Several keys are put together at run time, so a search for the full key may
 * find no use of it.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The endings of walletEarn_ and walletEarnHint_ are the rule kinds in describeEarnRule, and those
 * of walletEarnMissing_ are the names of profile fields, so renaming a key here breaks the link.
 * The braces in lmSupport mark where fill puts the address and must survive translation. The
 * limits and the conversion rate named in the texts are wording only: no code in these cards reads
 * them, so they must be kept in step by hand. The Italian part covers the top-up rules alone.
 */
export const cardStrings = definePack({
  en: {
    blackCard: 'Zwiventa Black card',
    cardHolder: 'CARD HOLDER',

    walletRulesTitle: 'Send only',
    walletRuleNetwork: 'POLYGON NETWORK',
    walletRuleExchange:
      'On exchanges and wallets choose the coin USDC and the network “Polygon” (sometimes “Polygon PoS” or “MATIC”).',
    walletRuleNoUsdt: 'USDT or other coins',
    walletRuleNoPol: 'POL (MATIC): don’t convert your USDC',
    walletRuleNoChain: 'The Ethereum (ERC20), BSC, Tron, Base or Arbitrum network',
    walletRuleLost:
      'With another coin or another network the top-up is not credited and the funds may be lost.',

    walletEarnTitle: 'Earn vCVQ',
    walletEarnTotal: 'Earned so far',
    walletEarnToday: 'today',
    walletEarnDone: 'Done · earned',
    walletEarnMissing: 'Missing',
    walletEarn_post: 'Publish a post',
    walletEarn_video: 'Publish a video',
    walletEarn_follower: 'Get a new follower',
    walletEarn_invite_profile: 'Invite a friend',
    walletEarn_invite_active: 'Friend still active',
    walletEarn_group_active: 'Grow a group',
    walletEarn_like: 'Like a post',
    walletEarn_comment: 'Comment on a post',
    walletEarn_live_join: 'Join a live',
    walletEarn_profile_bio: 'Complete your profile',
    walletEarnHint_post: 'per post',
    walletEarnHint_video: 'per video',
    walletEarnHint_follower: 'per follower',
    walletEarnHint_invite_profile: 'when they complete their profile',
    walletEarnHint_invite_active: '30 days after they join',
    walletEarnHint_group_active: 'once 5 members are active',
    walletEarnHint_like: 'per post you like',
    walletEarnHint_comment: 'per post, 5+ characters or a GIF',
    walletEarnHint_live_join: 'per live you watch',
    walletEarnHint_profile_bio: 'name, surname, photo and bio · once',
    walletEarnMissing_name: 'name',
    walletEarnMissing_surname: 'surname',
    walletEarnMissing_username: 'username',
    walletEarnMissing_photo: 'photo',
    walletEarnMissing_bio: 'bio (10+ characters)',

    lmTitle: 'Migration from the old app',
    lmTotal: 'vCVQ credited',
    lmSub: 'Your balance from the old Corvanta app is now in your wallet. 1 QVR = 2 vCVQ.',
    lmQvr: 'QVR',
    lmStaking: 'Staking (capital)',
    lmSaving: 'Saving',
    lmIco: 'ICO 2022',
    lmPrior: 'Already credited before',
    lmInterest: 'Staking interest accrued in the old app',
    lmInterestNote: 'Shown for information only: not credited.',
    lmPending: 'Still being processed',
    lmSupport: 'Questions? {email}',
  },
  it: {
    walletRulesTitle: 'Invia solo',
    walletRuleNetwork: 'RETE POLYGON',
    walletRuleExchange:
      'Su exchange e wallet scegli la moneta USDC e la rete «Polygon» (a volte «Polygon PoS» o «MATIC»).',
    walletRuleNoUsdt: 'USDT o altre monete',
    walletRuleNoPol: 'POL (MATIC): non convertire gli USDC',
    walletRuleNoChain: 'Rete Ethereum (ERC20), BSC, Tron, Base o Arbitrum',
    walletRuleLost:
      "Con un'altra moneta o un'altra rete la ricarica non viene accreditata e i fondi possono andare persi.",
  },
});

/**
 * Taken from the pack itself, so a key that is added or removed above changes the type that
 * describeEarnRule checks its lookups against.
 */
export type CardStrings = ReturnType<typeof cardStrings.in>;
