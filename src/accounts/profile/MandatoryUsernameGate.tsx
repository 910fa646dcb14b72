/** @provisional Asks a member with a made-up username to choose one. */
export function MandatoryUsernameGate() {
  return null;
}
