export const compactIban = (iban: string) => iban.replace(/\s/g, '');

/** "IT60 X054 2811 …": a blank after every fourth character. */
export const inGroups = (iban: string) => compactIban(iban).replace(/(.{4})(?=.)/g, '$1 ');
