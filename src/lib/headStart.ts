/** After a start or a sign-in, the first screen has the phone and the network to itself for so long. */
export const HEAD_START_MS = 2000;
