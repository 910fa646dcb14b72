export class LocationDeniedError extends Error {
  /** Only the system's settings can allow it again. */
  readonly blocked: boolean;

  constructor(blocked: boolean) {
    super(blocked ? 'LOCATION_BLOCKED' : 'LOCATION_DENIED');
    this.blocked = blocked;
  }
}

/** What the maps and the live location throw, where a post's rough location throws the other. */
export class LocationOffError extends LocationDeniedError {}
