import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { useStaysErrorText } from '@/services/stays/staysErrors';
import type { Problems } from '@/ui/inputs/FieldProblems';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

export const isCountryCode = (typed: string) => /^[a-z]{2}$/i.test(typed.trim());

interface Refusal {
  field: string;
  text: string;
  /** The field as it was refused. */
  value: unknown;
}

interface Options {
  /** What the phone knows to be missing, by field, in the order of the screen. */
  missing: Problems;
  /** The fields as they are sent. */
  values: Readonly<Record<string, unknown>>;
  /** Which field the server means by a code. */
  fieldsByCode: Readonly<Record<string, string>>;
}

/**
 * Only the server checks what hosts send, for it knows the rules of each country. Once it has refused a form, each
 * field says what it needs.
 */
export function useHostProblems({ missing, values, fieldsByCode }: Options) {
  const errorText = useStaysErrorText();
  const [refusal, setRefusal] = useState<Refusal>();
  const isOpen = refusal !== undefined && isEqual(values[refusal.field], refusal.value);
  const fields = useFieldProblems(isOpen ? { ...missing, [refusal.field]: refusal.text } : missing);

  return {
    ...fields,
    tellFailure(error: unknown) {
      const text = errorText(error);
      toast.show(text);
      if (!isRefusal(error)) return;
      const field = fieldsByCode[readFailure(error).code ?? ''];
      setRefusal(field === undefined ? undefined : { field, text, value: values[field] });
      fields.check();
    },
  };
}
