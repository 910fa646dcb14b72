// Runs every test. What fails runs again, alone, once. Only what fails twice fails the run; the rest is named at the
// very end, because a test that a busy machine can break is a fault to mend.
import { stripVTControlCharacters } from 'node:util';

import { fail } from './lib/run.ts';
import { runBrowserTests } from './lib/runBrowserTests.ts';
import { runJest } from './lib/runJest.ts';
import type { Repeated } from './lib/runReported.ts';

const FIRST_LINES = 12;
const repeated: Repeated[] = [];

process.on('exit', () => {
  if (repeated.length === 0) return;
  console.log('\n▸ Passed only when repeated');
  for (const { test, error } of repeated) {
    const lines = stripVTControlCharacters(error)
      .split('\n')
      .filter((line) => !/^\s+at .*(node_modules|<anonymous>)/.test(line));
    console.log(`\n  ${test}`);
    for (const line of lines.slice(0, FIRST_LINES)) console.log(`    ${line}`);
  }
});

for (const runTests of [runJest, runBrowserTests]) {
  const outcome = await runTests();
  repeated.push(...outcome.repeated);
  if (!outcome.passed) fail('The tests failed.');
}
