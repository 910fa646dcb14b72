/*
 * Runs prepareProcess before the other imports, then registers ThemeBoot as the root.
 */
import './src/app/startUp/prepareProcess';
import { registerRootComponent } from 'expo';

import { ThemeBoot } from './src/app/ThemeBoot';

registerRootComponent(ThemeBoot);
