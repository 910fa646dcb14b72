import { createRequire } from 'node:module';

import { groupByStart, readSampledRoutes } from '../../src/testing/routeSamples.ts';

export const sampledRoutes = readSampledRoutes(createRequire(import.meta.url));

export const sampleGroups = groupByStart(sampledRoutes);

/** As `sampleGroups`, with all the topics of a feature in one. */
export const featureGroups = groupByStart(
  sampledRoutes.map((route) => ({ ...route, topic: route.topic.replace(/\/.*/, '') })),
);

export const sampleParams = (name: string) => sampledRoutes.find((route) => route.name === name)?.params;
