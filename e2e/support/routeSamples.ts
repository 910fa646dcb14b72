import { createRequire } from 'node:module';

import { groupByStart, readSampledRoutes } from '../../src/testing/routeSamples.ts';

export const sampledRoutes = readSampledRoutes(createRequire(import.meta.url));

export const sampleGroups = groupByStart(sampledRoutes);
