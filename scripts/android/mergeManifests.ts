/*
 * Combines the app's manifest with those of its libraries into one entry per tag and name. Each
 * file is parsed, flattened into tagged elements and added to a shared map, where the first value
 * of an attribute stays and a later, different one can be recorded as a conflict. The app has to
 * be added first, because its values and its `tools:` marks then rule over the libraries'.
 */
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { XML } from 'expo/config-plugins';

import type { Library } from './linkedLibraries.ts';

/** As the XML reader gives it: attributes under `$`, children in lists under their tags. */
interface Element {
  $?: Record<string, string>;
  [tag: string]: Element[] | Record<string, string> | undefined;
}

/** What all manifests together say of one component, permission or value. */
export interface Entry {
  tag: string;
  name: string;
  attributes: Record<string, string>;
  hasFilter: boolean;
  isRemoved: boolean;
  /** Attributes of the app's that hold over a library's. */
  replaced: string[];
}

const APPLICATION_ID = 'com.corvanta.app';
const IN_APPLICATION = ['activity', 'activity-alias', 'meta-data', 'provider', 'receiver', 'service'];

const childrenOf = (element: Element, tag: string) => (element[tag] ?? []) as Element[];

async function readManifest(file: string): Promise<Element> {
  // Filling the placeholder before parsing lets names and authorities be compared as they will be
  // on the phone.
  const text = readFileSync(file, 'utf8').replaceAll('${applicationId}', APPLICATION_ID);
  const { manifest } = (await XML.parseXMLAsync(text)) as { manifest?: Element };
  return manifest ?? {};
}

/** A library's own package, which its build script or its manifest names. */
function packageOf(dir: string, manifest: Element): string {
  const script = ['build.gradle', 'build.gradle.kts'].map((name) => path.join(dir, name)).find(existsSync);
  const declared = script && /namespace\s*=?\s*["']([\w.]+)["']/.exec(readFileSync(script, 'utf8'))?.[1];
  // The build script's namespace comes first; when neither source names a package, a leading dot
  // in a component's name just stays.
  return declared || manifest.$?.package || '';
}

function elementsOf(manifest: Element): [tag: string, element: Element][] {
  const [application = {}] = childrenOf(manifest, 'application');
  return [
    ['application', application],
    ...IN_APPLICATION.flatMap((tag) =>
      childrenOf(application, tag).map((element): [string, Element] => [tag, element]),
    ),
    ...childrenOf(manifest, 'uses-permission').map((element): [string, Element] => [
      'uses-permission',
      element,
    ]),
  ];
}

/** Merges the manifests of the app and its libraries as Gradle does, and reports the attributes on which they differ. */
export async function mergeManifests(root: string, libraries: Library[]) {
  const entries = new Map<string, Entry>();
  const conflicts: string[] = [];

  function add(owner: string, manifest: Element, packageName: string) {
    for (const [tag, element] of elementsOf(manifest)) {
      const { 'android:name': ownName = '', ...attributes } = element.$ ?? {};
      // In package `com.example`, `.SyncService` becomes `com.example.SyncService`, so short and
      // full spellings meet in one entry. The application's own name is left out, so that all
      // manifests share a single application entry.
      const name = tag === 'application' ? '' : ownName.replace(/^\./, `${packageName}.`);
      // The `tools:` marks are read only from the manifest that first names the entry.
      const entry = entries.get(`${tag} ${name}`) ?? {
        tag,
        name,
        attributes: {},
        hasFilter: false,
        isRemoved: attributes['tools:node'] === 'remove',
        replaced: attributes['tools:replace']?.split(/,\s*/) ?? [],
      };
      entries.set(`${tag} ${name}`, entry);
      // The removed entry stays in the map, so a library that names it later finds the mark and
      // cannot bring it back.
      if (entry.isRemoved) continue;

      entry.hasFilter ||= element['intent-filter'] !== undefined;
      for (const [key, value] of Object.entries(attributes)) {
        const merged = (entry.attributes[key] ??= value);
        // `tools:` attributes are instructions to the merger and may differ freely, as may those
        // that the entry lists as replaced.
        if (merged !== value && key.startsWith('android:') && !entry.replaced.includes(key))
          conflicts.push(`${tag} ${name}: ${owner} has ${key}="${value}", an earlier manifest "${merged}"`);
      }
    }
  }

  add(
    'the app',
    await readManifest(path.join(root, 'android/app/src/main/AndroidManifest.xml')),
    APPLICATION_ID,
  );
  for (const { name, dir } of libraries) {
    const file = path.join(dir, 'src/main/AndroidManifest.xml');
    if (!existsSync(file)) continue;
    const manifest = await readManifest(file);
    add(name, manifest, packageOf(dir, manifest));
  }
  return { entries: [...entries.values()].filter(({ isRemoved }) => !isRemoved), conflicts };
}
