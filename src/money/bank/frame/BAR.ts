/** The colours of the bars above and below the bank, which are dark in every theme. */
export const BAR = {
  fill: '#0A0A0C',
  gold: '#FABE01',
  ink: '#F5F0E9',
  faded: 'rgba(245,240,232,0.78)',
};
