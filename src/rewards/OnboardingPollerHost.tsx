/** @provisional Polls the task ladder while a member is signed in. */
export function OnboardingPollerHost() {
  return null;
}
