/*
 * Reads the source map beside a built file and finds the package that a source path belongs to.
 */
import { readFileSync } from 'node:fs';
import type { SourceMapPayload } from 'node:module';

export function readSourceMap(file: string): SourceMapPayload {
  return JSON.parse(readFileSync(`${file}.map`, 'utf8')) as SourceMapPayload;
}

export function packageOf(source: string): string | undefined {
  return /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(source)?.[1];
}
