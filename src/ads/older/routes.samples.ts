/*
 * Pairs these ad screens with empty sample parameters, as none of them takes any.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  AdsManager: {},
  AdsHomepage: {},
  MessagePage: {},
  AdsFennikPage: {},
  AdsZibboPage: {},
  AddGetInTouch: {},
  MainAdvBoxScreen: {},
  CoreAdvBoxScreen: {},
  TextAdvBoxScreen: {},
  AdvCustomiseScreen: {},
  MainAdvPreviewScreen: {},
};
