/*
 * Asks Expo's autolinking command twice, once for React Native libraries and once for Expo
 * modules, and joins both answers into one list of names and Gradle folders. The generated
 * `settings.gradle` must exist before, since the exclusions are read from it.
 */
import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';

export interface Library {
  name: string;
  /** Its Gradle project's folder. */
  dir: string;
}

interface NativeConfig {
  dependencies: Record<string, { platforms: { android?: { sourceDir: string } | null } }>;
}
interface ExpoModules {
  modules: { projects: { name: string; sourceDir: string }[] }[];
}

async function ask(command: string[], cwd: string): Promise<unknown> {
  // Output beyond `maxBuffer` makes Node end the command with an error, so the limit is set far
  // above the default.
  const { stdout } = await promisify(execFile)(
    'expo-modules-autolinking',
    [...command, '--platform', 'android', '--json'],
    { cwd, maxBuffer: 1e8 },
  );
  return JSON.parse(stdout);
}

/** The libraries that Gradle would link into a generated project, found with the commands that it runs. */
export async function linkedLibraries(root: string): Promise<Library[]> {
  const settings = readFileSync(path.join(root, 'android/settings.gradle'), 'utf8');
  // From `['a', 'b']` this takes `a` and `b`, and each becomes its own `--exclude` pair; without
  // such a line nothing is excluded.
  const excluded = /expoAutolinking\.exclude = \[(.*)\]/.exec(settings)?.[1]?.match(/[^', ]+/g) ?? [];
  const options = excluded.flatMap((name) => ['--exclude', name]);
  const [{ dependencies }, { modules }] = (await Promise.all([
    ask(['react-native-config', ...options], root),
    ask(['resolve', ...options], root),
  ])) as [NativeConfig, ExpoModules];

  return [
    ...Object.entries(dependencies).flatMap(([name, { platforms }]) =>
      platforms.android ? [{ name, dir: platforms.android.sourceDir }] : [],
    ),
    ...modules.flatMap(({ projects }) => projects.map(({ name, sourceDir }) => ({ name, dir: sourceDir }))),
  ];
}
