/*
 * Shows the editable facts of a company in a full-screen form and sends them back in one update.
 * The fields show the company as it was passed in, overlaid with what the member typed, and only
 * the typed part is kept as changes. Saving first checks the logo address, then reads the company
 * afresh, lays the changes over it and sends the result. On success the parent gets the answer
 * through `onSaved`; closing the sheet is left to the parent too.
 */
import { isEqual } from 'es-toolkit';
import { type ComponentProps, useState } from 'react';

import { answerOr } from '@/core/sending/answerOr';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { typedDigits } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { Notice } from '@/ui/states/Notice';
import { toast } from '@/ui/toast';

import { factsBody, isLogoAddress, type TypedFacts, typedFacts } from './companyFacts';
import { ModalPage } from './ModalPage';

const WEB_ADDRESS = { inputMode: 'url', autoCapitalize: 'none', autoCorrect: false } as const;

interface Props {
  strings: CorvInStrings;
  company: CorvInCompany;
  onClose: () => void;
  /** Gets the page as the server has it now. */
  onSaved: (company: CorvInCompany) => void;
}

/** The facts of a page, for a member who manages it. */
export function EditSheet({ strings, company, onClose, onSaved }: Props) {
  // One key serves both the typed text and the sending, so the two belong to the same company.
  const what = ['company facts', company.id];
  const held = typedFacts(company);
  const [changes, setChanges] = useTyped<Partial<TypedFacts>>(what, {}, '', held);
  // Typed values win. If the page holds the industry "Food" and only the website was typed,
  // `typed` has the new website and still "Food".
  const typed = { ...held, ...changes };
  // Merges into the latest changes, so two edits before a render don't drop each other.
  const change = (more: Partial<TypedFacts>) => setChanges((now) => ({ ...now, ...more }));
  const [isLogoRefused, setLogoRefused] = useState(false);
  const sending = useSubmit(
    async () => {
      // All facts are sent, and a colleague may have changed the others meanwhile.
      const newest = typedFacts(await CorvIn.company(company.id, company));
      // The typed changes go last, so they win over the fresh copy. If the member typed a website
      // while a colleague changed the industry, both new values are sent.
      const facts = factsBody({ ...newest, ...changes });
      // The fallback reads the page again and gives it back only if its facts equal the ones sent.
      // Both sides went through `factsBody`, so they are compared in the same form. Otherwise it
      // yields `undefined`, which does not count as a saved page.
      const saved = await answerOr(CorvIn.updateCompany(company.id, facts), async () => {
        const now = await CorvIn.company(company.id);
        return isEqual(factsBody(typedFacts(now)), facts) ? now : undefined;
      });
      toast.show(strings.coSaved);
      onSaved(saved);
    },
    { what },
  );
  const { error, clearError } = sending;
  const field = (name: keyof TypedFacts, label: string, maxLength: number) =>
    ({
      label,
      maxLength,
      value: typed[name],
      // The computed key makes each field record itself alone. The founded year replaces this
      // handler, because its own `onChangeText` comes after the spread.
      onChangeText: (text) => change({ [name]: text }),
    }) satisfies ComponentProps<typeof BrandField>;

  // Clears the last error before the check, so a refused logo address is not shown next to an
  // outdated failure. Nothing is sent while the address is refused. The current address of the
  // company goes into the check as well as the typed one.
  function save() {
    const isSafe = isLogoAddress(typed.logoUrl, company.logoUrl);
    clearError();
    setLogoRefused(!isSafe);
    if (isSafe) sending.submit();
  }

  const failure = error ? corvinErrorText(strings, error, strings.errorSave) : undefined;
  // The refusal of the logo hides any sending error, as there is one notice for both.
  const problem = isLogoRefused ? strings.CIN_COMPANY_LOGO_INVALID : failure;

  return (
    <ModalPage
      title={strings.coEditTitle}
      sending={sending}
      onClose={onClose}
      right={<BrandHeaderAction title={strings.save} loading={sending.busy} onPress={save} />}
    >
      {problem && <Notice tone="danger" message={problem} />}
      <BrandField {...field('description', strings.coAbout, 5000)} multiline />
      <BrandField {...field('website', strings.coWebsite, 255)} {...WEB_ADDRESS} />
      <BrandField {...field('industry', strings.coIndustry, 120)} />
      <BrandField {...field('headquarters', strings.coHq, 160)} />
      <BrandField
        {...field('foundedYear', strings.coFoundedYear, 4)}
        inputMode="numeric"
        onChangeText={(text) => change({ foundedYear: typedDigits(text) })}
      />
      <BrandField {...field('logoUrl', strings.coLogoUrl, 500)} {...WEB_ADDRESS} placeholder="https://" />
    </ModalPage>
  );
}
