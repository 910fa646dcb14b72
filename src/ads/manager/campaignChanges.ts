/*
 * Creates the one campaignChanges object that all importers share.
 */
import { createRecordChanges } from '@/lib/createRecordChanges';

import type { AdCampaign } from './AdCampaign';

export const campaignChanges = createRecordChanges<AdCampaign>();
