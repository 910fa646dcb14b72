/**
 * Gives the English notifications label; spread into `en`, its key holds the text directly.
 */
export const notifications = {
  notifications: 'Notifications',
};
