/*
 * Serves the sandbox's page from disk: index.html at the root, other files by name, with a missing
 * one refused through found.
 */
import { join } from 'node:path';

import { serveFromDisk } from '../http/serveBytes.ts';
import { found } from '../kit/refuse.ts';
import { openRoutes } from '../kit/routes.ts';

const PAGE_DIR = join(import.meta.dirname, '../page');

const page = openRoutes('/sandbox');

page.get('', ({ request }) => serveFromDisk(request, PAGE_DIR, 'index.html'));
page.get(':file', async ({ params, request }) => found(await serveFromDisk(request, PAGE_DIR, params.file)));
