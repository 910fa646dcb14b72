/** The colours of a card, which no theme changes. */
export const FACE = {
  ground: '#0B0F1A',
  glow: '#2F6BFF',
  cream: '#FFF8ED',
  gold: '#FABE01',
  chip: '#E3BC55',
  chipEdge: '#9C7A26',
};
