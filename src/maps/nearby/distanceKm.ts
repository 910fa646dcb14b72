/**
 * Computes the great-circle distance between two points in degrees with the haversine formula, on
 * a round earth.
 */
interface Point {
  lat: number;
  lng: number;
}

const EARTH_DIAMETER_KM = 12_742;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** As the crow flies. */
export function distanceKm(from: Point, to: Point): number {
  const half = (start: number, end: number) => Math.sin(toRadians(end - start) / 2) ** 2;
  const square =
    half(from.lat, to.lat) +
    Math.cos(toRadians(from.lat)) * Math.cos(toRadians(to.lat)) * half(from.lng, to.lng);
  // The formula needs twice the radius, hence the diameter.
  return EARTH_DIAMETER_KM * Math.asin(Math.sqrt(square));
}
