/*
 * Holds the wording for auctions in English and Italian, from bidding and paying to the fields for
 * selling by auction. Components on the auction panel don't read it directly but through
 * auctionStr, which picks the language and fills in the values.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Both languages need the same keys and the same placeholders: {n} for a count, {amount} for a
 * formatted price, {time} for a remaining time. A text with a placeholder also needs its function
 * in auctionStr, or the braces would reach the screen. For example, errTooLow with "€205,00" reads
 * "Your bid is too low. Minimum €205,00." Texts for one bid or one day have their number written
 * in and take no value. The err keys are named in REFUSALS as well, and the auction tests find
 * buttons and toasts by their English wording, so changes here carry over to both.
 */
export const auctionStrings = definePack(
  {
    en: {
      auction: 'Auction', currentBid: 'Current bid', startingBid: 'Starting bid', oneBid: '1 bid', manyBids: '{n} bids',
      timeLeft: 'Time left', oneDayLeft: '1 day left', manyDaysLeft: '{n} days left', auctionEnded: 'Auction ended',
      placeBid: 'Place bid', yourBidPh: 'Your bid', minBid: 'Enter {amount} or more', buyNow: 'Buy it now', buyNowFor: 'Buy it now · {amount}',
      confirm: 'Confirm bid', cancel: 'Cancel', you: 'You', youAreHighest: "You're the highest bidder", bidHistory: 'Bids',
      noBids: 'No bids yet — be the first!', youWon: 'You won!', payNow: 'Pay now', payWithin: 'Pay within {time}', reserved: 'Reserved for the winner',
      sellAsAuction: 'Sell as auction', sellAsAuctionSub: 'Buyers place bids, and the highest bid wins', startPrice: 'Starting price (€)',
      duration: 'Duration', days: '{n} days', buyNowOptional: 'Buy it now price (€, optional)',
      buyNowHint: 'Lets a buyer close the auction immediately at this price', buyNowTooLow: 'Buy it now must be higher than the starting price.',
      auctionLocked: "The auction can't be changed after the first bid.", errOwnListing: "You can't bid on your own listing.",
      errNotLive: 'This auction is no longer active.', errTooLow: 'Your bid is too low. Minimum {amount}.',
      errAlreadyHighest: "You're already the highest bidder.", errNoBuyNow: 'This listing has no Buy it now price.',
      errGeneric: 'Something went wrong. Try again.', placing: 'Placing your bid…', bidPlaced: 'Bid placed!', boughtOk: "It's yours! Pay to complete.",
    },
    it: {
      auction: 'Asta', currentBid: 'Offerta attuale', startingBid: 'Base d’asta', oneBid: '1 offerta', manyBids: '{n} offerte',
      timeLeft: 'Tempo rimasto', oneDayLeft: 'Manca 1 giorno', manyDaysLeft: 'Mancano {n} giorni', auctionEnded: 'Asta terminata',
      placeBid: 'Fai un’offerta', yourBidPh: 'La tua offerta', minBid: 'Inserisci {amount} o più', buyNow: 'Compralo subito', buyNowFor: 'Compralo subito · {amount}',
      confirm: 'Conferma offerta', cancel: 'Annulla', you: 'Tu', youAreHighest: 'Sei il miglior offerente', bidHistory: 'Offerte',
      noBids: 'Ancora nessuna offerta: fai la prima!', youWon: 'Hai vinto!', payNow: 'Paga ora', payWithin: 'Paga entro {time}', reserved: 'Riservato al vincitore',
      sellAsAuction: 'Vendi all’asta', sellAsAuctionSub: 'Gli acquirenti fanno offerte e vince la più alta', startPrice: 'Prezzo di partenza (€)',
      duration: 'Durata', days: '{n} giorni', buyNowOptional: 'Prezzo Compralo subito (€, facoltativo)',
      buyNowHint: 'Permette di chiudere subito l’asta a questo prezzo', buyNowTooLow: 'Compralo subito deve superare il prezzo di partenza.',
      auctionLocked: 'L’asta non si può modificare dopo la prima offerta.', errOwnListing: 'Non puoi fare offerte sul tuo annuncio.',
      errNotLive: 'Questa asta non è più attiva.', errTooLow: 'Offerta troppo bassa. Minimo {amount}.',
      errAlreadyHighest: 'Sei già il miglior offerente.', errNoBuyNow: 'Questo annuncio non ha un prezzo Compralo subito.',
      errGeneric: 'Qualcosa è andato storto. Riprova.', placing: 'Invio dell’offerta…', bidPlaced: 'Offerta inviata!', boughtOk: 'È tuo! Paga per completare.',
    },
  },
  { limited: true },
);
