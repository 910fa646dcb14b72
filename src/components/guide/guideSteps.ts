/**
 * Names the controls that the guide can point at and lists its steps in the order they are shown.
 */
export type GuideTarget = 'live' | 'create' | 'map' | 'trends' | 'search' | 'notifications';

/**
 * Two steps point at `create`, so a step is told apart by its `id` and not its target.
 */
export const GUIDE_STEPS = [
  { id: 'live', target: 'live', title: 'liveTitle', body: 'liveBody' },
  { id: 'create', target: 'create', title: 'createTitle', body: 'createBody' },
  { id: 'place', target: 'create', title: 'placeTitle', body: 'placeBody' },
  { id: 'map', target: 'map', title: 'mapTitle', body: 'mapBody' },
  { id: 'trends', target: 'trends', title: 'trendsTitle', body: 'trendsBody' },
  { id: 'search', target: 'search', title: 'searchTitle', body: 'searchBody' },
  { id: 'notifications', target: 'notifications', title: 'notifTitle', body: 'notifBody' },
] as const;
