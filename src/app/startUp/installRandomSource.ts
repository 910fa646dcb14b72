/*
 * Installs the random source merely by being imported.
 */
import { installRandomSource } from '@/platform/random';

installRandomSource();
