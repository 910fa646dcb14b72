import { companyCalls } from './companyCalls';
import { connectionCalls } from './connectionCalls';
import { jobCalls } from './jobCalls';
import { profileCalls } from './profileCalls';

/** The professional network's one client. Its calls reject with `CorvInError`. */
export const CorvIn = { ...profileCalls, ...companyCalls, ...connectionCalls, jobs: jobCalls };
