/*
 * Holds the form blocks for the store's texts, its category, its policies and its questions and
 * answers. Each block is controlled: it shows the result it is given and sends every keystroke to
 * the editor's edit function. Edits are passed as functions of the current result, not as finished
 * objects, so they build on changes made since the last render. The texts and the policies both
 * take a room element, since they share one limited text.
 */
import type { ReactNode } from 'react';

import { ui } from '@/ai/kit/ui';
import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { usePack } from '@/i18n/usePack';
import { readNumber } from '@/lib/read';
import { productCategories } from '@/market/catalogue/categories/productCategories';
import { useCategories } from '@/market/catalogue/categories/useCategories';
import { BrandField } from '@/ui/inputs/BrandField';
import { FormDropdownSelector } from '@/ui/inputs/FormDropdownSelector';
import { Text, View } from '@/ui/primitives';

import type { DraftEditor } from './createDraftEditor';
import { Section } from './Section';

interface Props {
  result: AiStoreResult;
  /**
   * The blocks take only the edit function, not the whole editor, so they depend on nothing else
   * in its state.
   */
  edit: DraftEditor['edit'];
}

interface TextsProps extends Props {
  /** Stands below the texts that the store is made from. */
  room: ReactNode;
}

export function StoreTexts({ result: { tagline, description }, edit, room }: TextsProps) {
  const strings = usePack(zibboAiEditorStrings);
  return (
    <Section title={strings.secTexts}>
      <BrandField
        label={strings.tagline}
        value={tagline}
        onChangeText={(text) => edit((now) => ({ ...now, tagline: text }))}
      />
      <BrandField
        multiline
        label={strings.description}
        value={description}
        onChangeText={(text) => edit((now) => ({ ...now, description: text }))}
      />
      {room}
    </Section>
  );
}

export function StoreCategory({ result: { categoryId, categoryLabel }, edit }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const categories = productCategories(useCategories());
  // The draft holds the category id as a number, so the list's ids are converted before comparing.
  // If the id is not in the list, for example before the categories have loaded, the draft's own
  // label is shown in its place. A null id leaves the selector empty.
  const chosen = categoryId
    ? (categories.find(({ id }) => Number(id) === categoryId) ?? { id: categoryId, name: categoryLabel })
    : undefined;
  // The selector works with text ids, so the chosen id is turned into text on the way in and read
  // as a number on the way out. An id that cannot be read is stored as null. The label is saved
  // with it for the fallback above.
  return (
    <Section title={strings.secCategory}>
      <FormDropdownSelector
        label={strings.chooseCategory}
        title={strings.chooseCategory}
        items={categories}
        selected={chosen && { ...chosen, id: String(chosen.id) }}
        onValueChange={({ id, name }) =>
          edit((now) => ({ ...now, categoryId: readNumber(id) ?? null, categoryLabel: name }))
        }
      />
    </Section>
  );
}

/**
 * The first of each pair is the field in the policies, the second the name of its label. The
 * questions and answers are a list and are handled apart.
 */
const POLICIES = [
  ['shipping', 'shippingPolicy'],
  ['returns', 'returnsPolicy'],
] as const;

export function StorePolicies({ result: { policies }, edit, room }: TextsProps) {
  const strings = usePack(zibboAiEditorStrings);
  // Policies are nested, so the inner object is spread as well. Otherwise a change to shipping
  // would drop the returns text and the questions.
  const change = (part: Partial<AiStoreResult['policies']>) =>
    edit((now) => ({ ...now, policies: { ...now.policies, ...part } }));
  // An entry has no id and is found by its position. That, and the index as React key, works
  // because entries are never added, removed or reordered here. Anything that does so needs stable
  // ids.
  const changeEntry = (index: number, part: Partial<(typeof policies.faq)[number]>) =>
    edit((now) => ({
      ...now,
      policies: {
        ...now.policies,
        faq: now.policies.faq.map((entry, other) => (other === index ? { ...entry, ...part } : entry)),
      },
    }));

  return (
    <>
      <Section title={strings.secPolicies}>
        {POLICIES.map(([key, label]) => (
          <BrandField
            key={key}
            multiline
            label={strings[label]}
            value={policies[key]}
            onChangeText={(text) => change({ [key]: text })}
          />
        ))}
        {room}
      </Section>
      {policies.faq.length > 0 && (
        <Section title={strings.secFaq}>
          <Text style={ui.small}>{strings.faqNotInStore}</Text>
          {policies.faq.map(({ q, a }, index) => (
            <View key={index} style={ui.section}>
              <BrandField
                label={`${strings.faq} ${index + 1}`}
                placeholder={strings.question}
                value={q}
                onChangeText={(text) => changeEntry(index, { q: text })}
              />
              <BrandField
                multiline
                accessibilityLabel={`${strings.answer} ${index + 1}`}
                placeholder={strings.answer}
                value={a}
                onChangeText={(text) => changeEntry(index, { a: text })}
                containerStyle={{ marginTop: 0 }}
              />
            </View>
          ))}
        </Section>
      )}
    </>
  );
}
