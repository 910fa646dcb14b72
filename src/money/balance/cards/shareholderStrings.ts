/*
 * Keeps the English and Italian wording for a CVRQ position. The same figures have two sets of
 * labels, one speaking of shares and one of neutral units, and both languages carry the same keys.
 * `updated` opens with its own separator, so it can follow other text directly.
 */
import { definePack } from '@/i18n/definePack';

export const shareholderStrings = definePack(
  {
    en: {
      eyebrow: 'CVRQ · YOUR SHAREHOLDER POSITION',
      neutralEyebrow: 'CVRQ · CORVANTA ALLOCATION',
      value: 'Value in USD',
      shares: 'CVRQ shares',
      units: 'CVRQ units',
      pricePerShare: 'Price per share',
      pricePerUnit: 'Price per unit',
      custody: 'Custody and price: Tessvale Custody',
      updated: ' · updated {date}',
    },
    it: {
      eyebrow: 'CVRQ · LA TUA POSIZIONE DA SOCIO',
      neutralEyebrow: 'CVRQ · CORVANTA ALLOCATION',
      value: 'Controvalore in USD',
      shares: 'Azioni CVRQ',
      units: 'Unità CVRQ',
      pricePerShare: 'Prezzo per azione',
      pricePerUnit: 'Prezzo per unità',
      custody: 'Custodia e prezzo: Tessvale Custody',
      updated: ' · aggiornato il {date}',
    },
  },
  { limited: true },
);
