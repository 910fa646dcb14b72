/**
 * Turns a fixed table of countries and regions into lists whose ids come from the order of the
 * entries. An entry put in anywhere but at the end shifts the ids after it, and the seeded address
 * relies on 101. Integer-like keys, as in Japan, are listed in ascending order however they are
 * written.
 */
const TABLE = {
  IT: [
    'Italy',
    { LOM: 'Lombardia', LAZ: 'Lazio', TOS: 'Toscana', CAM: 'Campania', PIE: 'Piemonte', VEN: 'Veneto' },
  ],
  GB: ['United Kingdom', { ENG: 'England', SCT: 'Scotland', WLS: 'Wales', NIR: 'Northern Ireland' }],
  FR: ['France', { IDF: 'Île-de-France', ARA: 'Auvergne-Rhône-Alpes', BRE: 'Bretagne' }],
  ES: ['Spain', { MD: 'Madrid', CT: 'Cataluña', AN: 'Andalucía', VC: 'Valencia' }],
  DE: ['Germany', { BE: 'Berlin', BY: 'Bayern', HH: 'Hamburg' }],
  US: ['United States', { CA: 'California', NY: 'New York', OR: 'Oregon', TX: 'Texas' }],
  JP: ['Japan', { '13': '東京都', '26': '京都府' }],
} as const;

export type CountryCode = keyof typeof TABLE;

/** Ids count from 1; a region's id is its country's times 100 plus its place. */
export const COUNTRIES = Object.entries(TABLE).map(([code, [name, regions]], index) => ({
  id: index + 1,
  code,
  name,
  State: Object.entries<string>(regions).map(([regionCode, regionName], place) => ({
    id: (index + 1) * 100 + place + 1,
    code: regionCode,
    name: regionName,
  })),
}));

/**
 * Gives the same id as COUNTRIES, without the regions.
 */
export const countryOf = (code: CountryCode) => ({
  id: Object.keys(TABLE).indexOf(code) + 1,
  code,
  name: TABLE[code][0],
});
