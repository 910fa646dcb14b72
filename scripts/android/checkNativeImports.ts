import { globSync, readFileSync } from 'node:fs';
import path from 'node:path';

import type { Library } from './linkedLibraries.ts';

const IMPORT = /^import\s+(?:static\s+)?((?:com\.facebook\.react|expo\.modules\.kotlin)\.[\w.]*\w)/gm;
const PROVIDERS = ['react-native/ReactAndroid', 'expo-modules-core/android'];
/** Gradle writes these while it builds. */
const GENERATED = /^com\.facebook\.react\.(BuildConfig|PackageList|R|viewmanagers)\b/;

/** The start of a line that declares something for other libraries, up to its name. */
const DECLARATION = [
  String.raw`^ *(?:@[^\n]*[) ] *)?(?:(?!internal|private)\w+ +)*`,
  String.raw`(?:class|interface|object|enum|typealias|val|var|fun)\s+(?:<[^\n(]*>\s+)?(?:[\w.<>?*, ]+\.)?`,
].join('');

const codeIn = (folder: string) => globSync('**/*.{java,kt}', { cwd: folder });
const read = (folder: string, file: string) => readFileSync(path.join(folder, file), 'utf8');

/** All code of each package in one text, since a Kotlin file may declare anything under any file name. */
function readPackages(root: string): Map<string, string> {
  const packages = new Map<string, string>();
  for (const provider of PROVIDERS) {
    const folder = path.join(root, 'node_modules', provider, 'src/main/java');
    for (const file of codeIn(folder)) {
      const name = path.dirname(file).replaceAll(path.sep, '.');
      packages.set(name, `${packages.get(name) ?? ''}\n${read(folder, file)}`);
    }
  }
  return packages;
}

function isDeclared(imported: string, packages: Map<string, string>): boolean {
  const parts = imported.replace('.Companion', '').split('.');
  const depth = parts.findLastIndex((_, index) => packages.has(parts.slice(0, index + 1).join('.'))) + 1;
  const code = packages.get(parts.slice(0, depth).join('.')) ?? '';
  const [name, ...members] = parts.slice(depth);
  if (!name) return code !== '';
  return (
    new RegExp(`${DECLARATION}${name}\\b`, 'm').test(code) &&
    members.every((member) => new RegExp(`\\b${member}\\b`).test(code))
  );
}

/** Lists what linked libraries take from React Native or Expo that is not there, or no longer public. */
export function checkNativeImports(root: string, libraries: Library[]): string[] {
  const users = new Map<string, string>();
  for (const { name, dir } of libraries) {
    const folder = path.join(dir, 'src');
    for (const file of name === 'expo-modules-core' ? [] : codeIn(folder))
      for (const [, imported = ''] of read(folder, file).matchAll(IMPORT)) users.set(imported, name);
  }

  const packages = readPackages(root);
  return [...users]
    .filter(([imported]) => !GENERATED.test(imported) && !isDeclared(imported, packages))
    .map(([imported, user]) => `${user} imports ${imported}`);
}
