import { enableCompileCache } from 'node:module';
import { parseArgs } from 'node:util';

const { values } = parseArgs({
  options: { port: { type: 'string', default: '0' }, static: { type: 'string' } },
});

// Stripping the types of every topic is most of the start-up time, and the cache only serves later imports.
enableCompileCache();
const { startSandbox } = await import('./server.ts');
const { url } = await startSandbox({ port: Number(values.port), staticDir: values.static });
console.log(url);

// A test worker that forked this process takes it along when it ends.
process.send?.(url);
process.on('disconnect', () => process.exit());
