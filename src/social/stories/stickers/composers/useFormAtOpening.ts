import { useState } from 'react';

/**
 * A composer's form, loaded afresh at each opening and when `initial` changes while it shows.
 * It stays as it is while the composer slides away.
 */
export function useFormAtOpening<Form extends object>(visible: boolean, initial: unknown, load: () => Form) {
  const [form, setForm] = useState(load);
  const [seen, setSeen] = useState({ visible, initial });

  if (seen.visible !== visible || seen.initial !== initial) {
    setSeen({ visible, initial });
    if (visible) setForm(load());
  }

  const change = (fields: Partial<Form>) => setForm((now) => ({ ...now, ...fields }));
  return [form, change] as const;
}
