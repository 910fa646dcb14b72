import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The root container. To open a screen use `navigate`, which knows where each route lives. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
