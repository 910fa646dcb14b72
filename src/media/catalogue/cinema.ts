/** The catalogue is dark in every theme. Set these inline: a style sheet would recolour them. */
export const cinema = { ground: '#0A0A0C', card: '#1C1C21', dim: '#A9A9B2', accent: '#F2323F' };
