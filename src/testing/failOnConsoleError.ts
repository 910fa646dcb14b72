import { format } from 'node:util';

const errors: string[] = [];
const print = console.error;

console.error = (...args: unknown[]) => {
  errors.push(format(...args));
  print(...args);
};

// A test that causes an error on purpose replaces `console.error` with a spy.
afterEach(() => expect(errors.splice(0)).toEqual([]));
