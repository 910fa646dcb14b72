export class LocationDeniedError extends Error {
  /** Only the system's settings can allow it again. */
  readonly blocked: boolean;

  constructor(blocked: boolean) {
    super(blocked ? 'LOCATION_BLOCKED' : 'LOCATION_DENIED');
    this.blocked = blocked;
  }
}
