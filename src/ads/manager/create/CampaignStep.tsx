/*
 * Renders the campaign's own terms: name, objective, budget with its daily or total reading, and
 * duration. It keeps no state: what is shown comes from the draft, and an edit goes back through
 * change as a patch holding just the edited field. Budget and days travel as typed text, because
 * campaignDraft does the parsing and the checks. The field names given to the two required inputs
 * are the keys under which problemsOf reports for step 0.
 */
import { adsStrings } from '@/ads/manager/adsStrings';
import { usePack } from '@/i18n/usePack';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';

import { type CampaignDraft, OBJECTIVES } from './campaignDraft';
import type { StepProps } from './CampaignForm';
import { createStrings } from './createStrings';

export function CampaignStep({ draft, change }: StepProps) {
  // Objective labels are looked up as adsObjective_ plus the value, so 'sales' reads
  // adsObjective_sales. A value added to OBJECTIVES needs a text under that key.
  const ads = usePack(adsStrings);
  const strings = usePack(createStrings);
  return (
    <>
      <BrandField
        required
        field="name"
        label={strings.adsName}
        value={draft.name}
        onChangeText={(name) => change({ name })}
      />
      <FieldFrame label={strings.adsObjective}>
        <BrandSegmented
          options={OBJECTIVES.map((value) => ({ value, label: ads[`adsObjective_${value}`] }))}
          value={draft.objective}
          onChange={(objective) => change({ objective })}
        />
      </FieldFrame>
      <BrandField
        required
        field="budget"
        label={strings.adsBudgetUsdc}
        placeholder="0"
        keyboardType="decimal-pad"
        value={draft.budget}
        onChangeText={(budget) => change({ budget })}
      />
      <BrandSegmented<CampaignDraft['budgetType']>
        options={[
          { value: 'daily', label: strings.adsBudgetDaily },
          { value: 'total', label: strings.adsBudgetTotal },
        ]}
        value={draft.budgetType}
        onChange={(budgetType) => change({ budgetType })}
      />
      <BrandField
        label={strings.adsDuration}
        keyboardType="number-pad"
        value={draft.days}
        onChangeText={(days) => change({ days })}
      />
    </>
  );
}
