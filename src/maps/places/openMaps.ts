/*
 * Builds map links for a spot and hands them to the device one by one. Except for Apple
 * directions, which have a single link, an app's own scheme comes first and a web page second.
 */
import { env } from '@/env';
import { links } from '@/platform/links';

interface Spot {
  lat: number;
  lng: number;
  name?: string;
}

/** The addresses in turn, until an app takes one. */
async function openFirst(...urls: string[]): Promise<void> {
  // When every address is refused the promise still resolves, so callers can't tell that nothing
  // opened.
  for (const url of urls) {
    const isOpen = await links.open(url).then(
      () => true,
      () => false,
    );
    if (isOpen) return;
  }
}

/**
 * A missing name gives an empty string, which lets the links leave out their whole name part.
 */
const nameOf = ({ name = '' }: Spot) => encodeURIComponent(name);

export function openDirections(place: Spot, app: 'google' | 'apple' = 'google'): Promise<void> {
  const destination = `${place.lat},${place.lng}`;
  if (app === 'apple') {
    const name = nameOf(place);
    return openFirst(`${env.appleMapsOrigin}/?daddr=${destination}${name && `&q=${name}`}`);
  }
  return openFirst(
    `google.navigation:q=${destination}`,
    `${env.googleMapsOrigin}/maps/dir/?api=1&destination=${destination}&travelmode=driving`,
  );
}

export function openInMaps(place: Spot): Promise<void> {
  const { lat, lng } = place;
  const name = nameOf(place);
  return openFirst(
    `geo:${lat},${lng}?q=${lat},${lng}${name && `(${name})`}`,
    `${env.openStreetMapOrigin}/?mlat=${lat}&mlon=${lng}#map=17/${lat}/${lng}`,
  );
}
