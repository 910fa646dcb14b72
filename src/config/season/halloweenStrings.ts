/*
 * Defines the English texts for the Halloween card and for giving a card away by link, withdrawing
 * it and claiming it. Names in braces, such as `{pay}` or `{count}`, mark places for values, so a
 * rewording or a translation has to keep them letter for letter.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The `st_` keys end in a status of the server, as `st_expired` does for `expired`, so they cannot
 * be renamed on this side alone. `{n}` changes its meaning with the key: cards left in `hwLeft`,
 * an amount of vCVQ in `hwGift` and `claimDoneWelcome`. Some texts form pairs for when a value is
 * lacking: `claimFrom` needs a name and `claimFromAnon` does not, and `hwGiftNoWelcome` leaves out
 * the bonus that `hwGift` promises.
 */
export const halloweenStrings = definePack({
  en: {
    fennikGift: 'Halloween gift card',
    hwTitle: 'Halloween on Zwip 🎃',
    hwSpecial: 'Halloween card: pay {pay}, get {total}. One per person, only {count} cards.',
    hwSoldOut: 'The Halloween card is sold out',
    hwMine: 'You already have your Halloween card',
    hwLeft: '{n} left',
    hwOnePerPerson: 'One per person · Corvanta balance only',
    hwTreat: 'Trick or treat: a surprise bonus in vCVQ on every gift card paid during Halloween.',
    hwGift: 'Gift a card with a link: whoever joins through it gets {n} vCVQ.',
    hwGiftNoWelcome: 'Gift a card with a link and a message.',

    // Giving a card away
    shareTitle: 'Gift this card',
    shareText: 'Create a link and send it. The card goes to the first person who claims it.',
    shareMsgLabel: 'Your message',
    shareMsgDefault: 'A little gift for you!',
    shareMsgHalloween: 'Trick or treat? Here is your treat! 🎃',
    shareReady: 'Your link is ready',
    shareHalloween: 'A Halloween treat is waiting behind this link 🎃',
    shareCopied: 'Link copied',
    shareSend: 'Send link',
    shareWithdraw: 'Withdraw the gift',
    shareWithdrawn: 'Gift withdrawn. The card is yours again.',
    shareCreate: 'Create link',
    shareCta: 'Gift this card',

    // Receiving one
    redeemTitle: 'Got a gift card?',
    redeemPh: 'Paste the code or link',
    redeemGo: 'Open',
    claimFrom: '{name} sent you a gift card',
    claimFromAnon: 'Someone sent you a gift card',
    claimDone: 'The card is yours!',
    claimDoneWelcome: 'You also got a welcome bonus of {n} vCVQ.',
    claimByMe: 'You have already claimed this card.',
    claimMine: 'This is your own card. Send the link to the person it is meant for.',
    claimCta: 'Claim the card',
    claimNotFound: 'No gift card matches this code.',

    // A shared card that is no longer open, by the server's status
    st_claimed: 'This card has already been claimed.',
    st_withdrawn: 'The sender withdrew this gift.',
    st_expired: 'This link has expired.',
  },
});
