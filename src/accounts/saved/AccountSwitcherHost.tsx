/** @provisional Holds the account switcher sheet. */
export function AccountSwitcherHost() {
  return null;
}
