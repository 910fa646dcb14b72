/*
 * Edits one service through controls that keep no state of their own. Values come from `form`, and
 * each change goes to the editor as a patch with just the field concerned, after which the new
 * form comes back in as a prop. Category and area type decide which further fields appear. Saving
 * and cancelling are left to the editor too, and saving stays disabled until a category is chosen.
 */
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { CATEGORIES, categoryLabel } from '@/family/extras/extrasLabels';
import { useExtras } from '@/family/extras/useExtras';
import { VisibilityPicker } from '@/family/extras/VisibilityPicker';
import { cleanAmountInput } from '@/lib/amount';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { FormDropdownSelector } from '@/ui/inputs/FormDropdownSelector';
import { BrandRow } from '@/ui/rows/BrandRow';

import { AREA_TYPES, type Named, PRICE_UNITS } from './OfferedService';
import type { ServiceForm } from './ServiceForm';
import { unitLabel } from './serviceTexts';
import type { ServicesEditor } from './useServicesEditor';

/**
 * Maps each area type to the key of its label. `as const` keeps the keys as literal types, so that
 * looking them up in `ui` is type-checked.
 */
const AREA_TEXTS = { city: 'aCity', radius: 'aRadius', online: 'aOnline' } as const;

interface Props {
  form: ServiceForm;
  /**
   * With an empty list the store picker is not shown at all, and the form's `storeId` stays as it
   * is.
   */
  stores: Named[];
  editor: ServicesEditor;
}

/** The form of one service. What it hides keeps its value and is saved too. */
export function ServiceFields({
  form,
  stores,
  editor: { edit: set, fields, leaveForm, save, saving },
}: Props) {
  const pack = useExtras();
  const { ui } = pack;
  // Labels are made without the member's own name for a service, so "other" appears in the list
  // under its general label. A stored category missing from the list leaves the dropdown without a
  // selection, yet still allows saving, since it isn't empty.
  const categories = CATEGORIES.map((value) => ({ value: String(value), label: categoryLabel(pack, value) }));
  // Builds the props that the plain text fields share. `fieldOf('city', 80)` shows `form.city`,
  // allows 80 characters and, when "Ulm" is typed, calls `set({ city: 'Ulm' })`. Radius and price
  // are not among the names because their text has to pass through cleanAmountInput first.
  const fieldOf = (name: 'customLabel' | 'description' | 'city' | 'phone' | 'email', maxLength: number) => ({
    value: form[name],
    maxLength,
    onChangeText: (text: string) => set({ [name]: text }),
  });

  // Pressing the chosen price unit again sets it to null, which is the only way here to have none:
  // with "hour" chosen, "hour" clears it and "day" replaces it. Visibility is narrowed to the two
  // values the form knows, so whatever is not "followers" becomes "public".
  return (
    <ExtrasCard>
      <FieldProblems value={fields.shown}>
        <FieldFrame required label={ui.category}>
          <FormDropdownSelector
            label={ui.category}
            items={categories}
            selected={categories.find(({ value }) => value === form.category)}
            onValueChange={({ value }) => set({ category: value })}
          />
        </FieldFrame>
        {form.category === 'other' && <BrandField label={ui.otherLabel} {...fieldOf('customLabel', 60)} />}
        <BrandField multiline label={ui.description} {...fieldOf('description', 300)} />
        <FieldFrame label={ui.area}>
          <BrandSegmented
            options={AREA_TYPES.map((value) => ({ value, label: ui[AREA_TEXTS[value]] }))}
            value={form.areaType}
            onChange={(areaType) => set({ areaType })}
          />
        </FieldFrame>
        {form.areaType !== 'online' && <BrandField label={ui.city} {...fieldOf('city', 80)} />}
        {form.areaType === 'radius' && (
          <BrandField
            label={ui.radiusKm}
            inputMode="decimal"
            value={form.radiusKm}
            onChangeText={(text) => set({ radiusKm: cleanAmountInput(text) })}
          />
        )}
        <FieldFrame label={ui.contact}>
          <BrandRow
            label={ui.cChat}
            toggle={{
              value: form.contactChat,
              onValueChange: (contactChat) => set({ contactChat }),
            }}
          />
        </FieldFrame>
        <BrandField label={ui.phone} inputMode="tel" {...fieldOf('phone', 30)} />
        <BrandField label={ui.email} inputMode="email" autoCapitalize="none" {...fieldOf('email', 120)} />
        <BrandField
          field="priceFrom"
          label={`${ui.price} (EUR)`}
          inputMode="decimal"
          value={form.priceFrom}
          onChangeText={(text) => set({ priceFrom: cleanAmountInput(text) })}
        />
      </FieldProblems>
      <BrandSegmented
        options={PRICE_UNITS.map((value) => ({ value, label: unitLabel(pack, value) }))}
        value={form.priceUnit}
        onChange={(unit) => set({ priceUnit: unit === form.priceUnit ? null : unit })}
      />
      {stores.length > 0 && (
        <FieldFrame label={ui.linkStore}>
          <BrandSegmented
            options={[
              { value: null, label: ui.noStore },
              ...stores.map(({ id, name }) => ({ value: id, label: name })),
            ]}
            value={form.storeId}
            onChange={(storeId) => set({ storeId })}
          />
        </FieldFrame>
      )}
      <FieldFrame label={ui.visibility}>
        <VisibilityPicker
          allowOnlyMe={false}
          value={form.visibility}
          onChange={(value) => set({ visibility: value === 'followers' ? 'followers' : 'public' })}
        />
      </FieldFrame>
      <BrandButton
        variant="secondary"
        title={ui.save}
        disabled={!form.category}
        loading={saving.busy}
        onPress={save}
      />
      <BrandButton variant="ghost" title={ui.cancel} onPress={() => void leaveForm()} />
    </ExtrasCard>
  );
}
