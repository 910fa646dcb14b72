/*
 * Reads the merged manifest of the app and its libraries and turns each problem into a line of
 * text; an empty list means that none was found. The merge runs first, and its conflicts lead the
 * list. Each check then sees only the entries it concerns, picked by tag, filter or attributes,
 * and none of them changes the entries, so their order shapes only the report.
 */
import type { Library } from './linkedLibraries.ts';
import { type Entry, mergeManifests } from './mergeManifests.ts';

const SERVICE_PERMISSION = 'android.permission.FOREGROUND_SERVICE';
const TYPES_WITHOUT_PERMISSION = ['shortService'];

/** What goes on with the app in the background, with the kind without which Android refuses to start it. */
const BACKGROUND_SERVICES = { 'expo.modules.location.services.LocationTaskService': 'location' };

/**
 * A service has to match by full name and carry the kind among its `|`-separated types, so
 * `location|dataSync` satisfies `location`.
 */
function findMissingServices(services: Entry[]): string[] {
  return Object.entries(BACKGROUND_SERVICES)
    .filter(
      ([wanted, type]) =>
        !services.some(
          ({ name, attributes }) =>
            name === wanted && attributes['android:foregroundServiceType']?.split('|').includes(type),
        ),
    )
    .map(([wanted, type]) => `${wanted} is missing, or is not of the kind "${type}"`);
}

function findRivals(providers: Entry[]): string[] {
  const owners = new Map<string, string>();
  return providers.flatMap(({ name, attributes }) =>
    (attributes['android:authorities'] ?? '').split(';').flatMap((authority) => {
      const owner = owners.get(authority);
      // The latest provider becomes the owner even after a clash, so A, B and C with one authority
      // give two lines: A with B, then B with C.
      owners.set(authority, name);
      return owner ? [`${authority} belongs to both ${owner} and ${name}`] : [];
    }),
  );
}

/** "mediaProjection" needs …FOREGROUND_SERVICE_MEDIA_PROJECTION beside the general permission. */
function permissionsFor({ attributes }: Entry): string[] {
  const types = attributes['android:foregroundServiceType']?.split('|') ?? [];
  // `dataSync|shortService` leaves `dataSync`, which becomes FOREGROUND_SERVICE_DATA_SYNC below
  // and brings the general permission with it.
  const kinds = types.filter((type) => !TYPES_WITHOUT_PERMISSION.includes(type));
  return kinds.length === 0
    ? []
    : [
        SERVICE_PERMISSION,
        ...kinds.map((type) => `${SERVICE_PERMISSION}_${type.replaceAll(/[A-Z]/g, '_$&').toUpperCase()}`),
      ];
}

/** Without a filter it is meant for its library alone. */
const isOpenToAll = ({ hasFilter, attributes }: Entry) =>
  attributes['android:exported'] === 'true' && !hasFilter && !attributes['android:permission'];

/** What would stop the manifest merge, or the app on a phone. */
export async function checkManifests(root: string, libraries: Library[]): Promise<string[]> {
  const { entries, conflicts } = await mergeManifests(root, libraries);
  // A permission counts whichever manifest asks for it, unless the merge dropped it as removed.
  const permissions = new Set(entries.filter(({ tag }) => tag === 'uses-permission').map(({ name }) => name));

  return [
    ...conflicts,
    ...findMissingServices(entries.filter(({ tag }) => tag === 'service')),
    ...findRivals(entries.filter(({ tag }) => tag === 'provider')),
    ...entries
      .filter(({ hasFilter, attributes }) => hasFilter && !attributes['android:exported'])
      .map(({ tag, name }) => `${tag} ${name} has a filter but no android:exported`),
    ...entries.filter(isOpenToAll).map(({ tag, name }) => `${tag} ${name} can be started by every other app`),
    ...entries.flatMap((entry) =>
      permissionsFor(entry)
        .filter((permission) => !permissions.has(permission))
        .map((permission) => `${entry.tag} ${entry.name} needs ${permission}`),
    ),
  ];
}
