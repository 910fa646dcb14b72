/**
 * Shared by the help center and its topic pages.
 */
export const HELP_EYEBROW = 'Corvanta · Help';
