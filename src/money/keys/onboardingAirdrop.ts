/** @provisional Claims the welcome tokens. */
export async function tryClaimOnboardingAirdrop(_address: string, _emailVerifiedAt?: string): Promise<void> {}
