/**
 * Gives the rows and the options sheet the same pin.
 */
export const PIN_ICON = { type: 'MaterialCommunityIcons', name: 'pin-outline' } as const;
