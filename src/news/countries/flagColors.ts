/**
 * Chooses the colours that stand for a country's flag, and the country that stands for a member.
 * The input is first cut to a two-letter code; a code with a row here gets that row's colours,
 * another code gets two colours computed from its letters, and no code at all gets two greys.
 * Nothing is stored between calls, so the same code gives the same colours on each run.
 */
const STRIPES: Record<string, string> = {
  IT: '#008C45 #F4F5F0 #CD212A',
  FR: '#0055A4 #FFFFFF #EF4135',
  US: '#3C3B6E #FFFFFF #B22234',
  GB: '#012169 #FFFFFF #C8102E',
  ES: '#AA151B #F1BF00 #AA151B',
  DE: '#000000 #DD0000 #FFCE00',
  RU: '#FFFFFF #0039A6 #D52B1E',
  UA: '#0057B7 #FFD700',
  IN: '#FF9933 #FFFFFF #138808',
  CN: '#DE2910 #FFDE00',
  JP: '#FFFFFF #BC002D',
  KR: '#FFFFFF #003478 #C60C30',
  BR: '#009C3B #FFDF00 #002776',
  MX: '#006847 #FFFFFF #CE1126',
  AR: '#74ACDF #FFFFFF #74ACDF',
  PT: '#006600 #FF0000',
  NL: '#AE1C28 #FFFFFF #21468B',
  BE: '#000000 #FDDA24 #EF3340',
  CH: '#D52B1E #FFFFFF',
  AT: '#ED2939 #FFFFFF #ED2939',
  PL: '#FFFFFF #DC143C',
  RO: '#002B7F #FCD116 #CE1126',
  TR: '#E30A17 #FFFFFF',
  GR: '#0D5EAF #FFFFFF',
  SE: '#006AA7 #FECC00',
  NO: '#BA0C2F #FFFFFF #00205B',
  FI: '#FFFFFF #003580',
  DK: '#C60C30 #FFFFFF',
  IE: '#169B62 #FFFFFF #FF883E',
  CA: '#FF0000 #FFFFFF #FF0000',
  AU: '#00008B #FFFFFF #FF0000',
  SV: '#0F47AF #FFFFFF #0F47AF',
  CO: '#FCD116 #003893 #CE1126',
  CL: '#FFFFFF #0039A6 #D52B1E',
  PE: '#D91023 #FFFFFF #D91023',
  VE: '#FFCC00 #00247D #CF142B',
  EG: '#CE1126 #FFFFFF #000000',
  MA: '#C1272D #006233',
  NG: '#008751 #FFFFFF #008751',
  ZA: '#007A4D #FFB612 #DE3831',
  SA: '#006C35 #FFFFFF',
  AE: '#00732F #FFFFFF #000000',
  IL: '#FFFFFF #0038B8',
  PK: '#01411C #FFFFFF',
  ID: '#FF0000 #FFFFFF',
  TH: '#A51931 #FFFFFF #2D2A4A',
  VN: '#DA251D #FFFF00',
  PH: '#0038A8 #FFFFFF #CE1126',
};

const NO_COUNTRY = ['#B8B8B8', '#8C8C8C'];

/**
 * Keyed by the first two letters of the language in lower case. A language without a row makes
 * userCountry return an empty string, which flagColors then shows in grey.
 */
const COUNTRY_OF_LANGUAGE: Record<string, string> = {
  it: 'IT',
  en: 'US',
  es: 'ES',
  fr: 'FR',
  ru: 'RU',
  hi: 'IN',
  cn: 'CN',
  ar: 'SA',
};

/**
 * Trims before cutting, so " fr " gives "FR", while null and blank text give "". It does not look
 * up names or check that the code exists.
 */
export const normCountry = (country: string | null | undefined) =>
  (country ?? '').trim().slice(0, 2).toUpperCase();

/** The country to fly beside a member's words: their own, else the one that their language suggests. */
export const userCountry = (country: string | null | undefined, language: string) =>
  normCountry(country) || (COUNTRY_OF_LANGUAGE[language.slice(0, 2).toLowerCase()] ?? '');

/**
 * Turns a code into a hue and a second one 150 degrees further round the colour wheel. For "NZ"
 * the hash is 78 * 31 + 90 = 2508, so the hues are 2508 % 360 = 348 and (348 + 150) % 360 = 138.
 */
function hashColors(code: string): string[] {
  let hash = 0;
  // The remainder keeps the hash below 2 ** 32, so that multiplying by 31 stays exact in a number,
  // however long the text.
  for (let index = 0; index < code.length; index += 1) hash = (hash * 31 + code.charCodeAt(index)) % 2 ** 32;
  const hue = hash % 360;
  return [`hsl(${hue}, 62%, 48%)`, `hsl(${(hue + 150) % 360}, 62%, 42%)`];
}

/** A flag's colours, left to right. A country without a row of its own always gets the same two. */
export function flagColors(country: string | null | undefined): string[] {
  const code = normCountry(country);
  return code ? (STRIPES[code]?.split(' ') ?? hashColors(code)) : NO_COUNTRY;
}
