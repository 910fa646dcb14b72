/** @provisional Notes that the member has just proved who they are. */
export function markAuthenticated(): void {}
