/** The app store's reviewers cannot open our mail, so one address signs in with a password. */
export function isReviewAddress(typed: string, reviewSignInEmail: string): boolean {
  return reviewSignInEmail !== '' && typed.trim().toLowerCase() === reviewSignInEmail.toLowerCase();
}
