export interface Position {
  latitude: number;
  longitude: number;
  /** In metres. */
  accuracy: number | null;
  /** In degrees from north. */
  heading: number | null;
  /** In metres a second. */
  speed: number | null;
  timestamp: number;
}

export function toPosition({
  coords,
  timestamp,
}: {
  coords: Omit<Position, 'timestamp'>;
  timestamp: number;
}): Position {
  const { latitude, longitude, accuracy, heading, speed } = coords;
  return { latitude, longitude, accuracy, heading, speed, timestamp };
}
