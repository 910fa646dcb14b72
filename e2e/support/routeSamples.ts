import { createRequire } from 'node:module';

import { groupByStart, readSampledRoutes } from '../../src/testing/routeSamples.ts';

export const sampledRoutes = readSampledRoutes(createRequire(import.meta.url));

export const sampleGroups = groupByStart(sampledRoutes);

export const sampleParams = (name: string) => sampledRoutes.find((route) => route.name === name)?.params;
