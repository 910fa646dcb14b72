import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { notifyExtrasChanged } from '@/family/extras/extrasChanges';
import { errorText } from '@/family/extras/extrasLabels';
import { useExtras } from '@/family/extras/useExtras';
import { useFailureToast } from '@/family/extras/useFailureToast';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { priceStrings } from '@/market/product/priceStrings';
import { useIsWatched } from '@/navigation/useIsWatched';
import { randomUuid } from '@/platform/random';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { toast } from '@/ui/toast';

import { type OfferedService, readService } from './OfferedService';
import {
  deleteService,
  getMyServices,
  newestService,
  offeredServices,
  type ServiceBody,
  updateService,
} from './profileServicesApi';
import { fromService, NEW_SERVICE, type ServiceForm, toServiceBody } from './ServiceForm';

/** The member's services, and the one whose form is open. */
export function useServicesEditor() {
  const pack = useExtras();
  // A list without the latest would have the member add it again.
  const [added, setAdded] = useState(0);
  const services = useLoad(['own', added], getMyServices);
  const [opened, setOpened] = useState<ServiceForm>();
  const what = ['offered service', opened?.id ?? 'new'];
  const [changes, setChanges] = useTyped<Partial<ServiceForm>>(what, {});
  const form = opened && { ...opened, ...changes };
  const [formId, setFormId] = useTyped(what, randomUuid, 'form id');
  const { priceUnclear } = usePack(priceStrings);
  const fields = useFieldProblems({ priceFrom: form && !toServiceBody(form) ? priceUnclear : undefined });
  useOnReturn(useIsWatched(), services.reload);
  const reload = useFailureToast(services, (failure) => errorText(pack, failure));

  const afterChange = () => {
    notifyExtrasChanged();
    return reload();
  };

  function explain(failure: unknown) {
    toast.show(errorText(pack, failure));
    // Without an answer it may have been done, which the list then shows.
    if (!isRefusal(failure)) void afterChange();
  }

  function closeForm() {
    setChanges({});
    // The next one is another service.
    setFormId(randomUuid());
    setOpened(undefined);
  }

  /** The next change begins with what was saved, however long the list takes to load again. */
  const showSaved = (id: string, body: ServiceBody) =>
    services.update((own) => {
      const store = own.stores.find((each) => each.id === body.storeId);
      const saved = (service: OfferedService) => readService({ ...service, ...body, store }) ?? service;
      return { ...own, services: own.services.map((each) => (each.id === id ? saved(each) : each)) };
    });

  /** All of it is sent, and another phone may have changed the rest meanwhile. */
  async function saveOver(id: string, typed: ServiceForm) {
    const known = services.data?.services.find((own) => own.id === id);
    const newest = known ? fromService(await newestService(known)) : typed;
    const body = toServiceBody({ ...newest, ...changes });
    if (!body) throw new Error('The newest service cannot be read');
    await updateService(id, body);
    showSaved(id, body);
  }

  const saving = useSubmit(
    async (typed: ServiceForm) => {
      const body = toServiceBody(typed);
      if (!fields.check() || !body) return false;
      setFormId(formId);
      await (typed.id ? saveOver(typed.id, typed) : offeredServices.begin(formId)(body));
      if (!typed.id) setAdded((count) => count + 1);
      toast.show(pack.ui.saved);
      void afterChange();
      return true;
    },
    { what: opened && what, onError: explain, onDone: closeForm },
  );

  const removing = useSubmit(async (id: string) => {
    await deleteService(id);
    // The reload may fail.
    services.update((own) => ({ ...own, services: own.services.filter((each) => each.id !== id) }));
    await afterChange();
  }, explain);

  return {
    services,
    form,
    fields,
    openForm(next: ServiceForm) {
      // What was kept of a new one that is among them by now has arrived after all, and the next one is another.
      const kept = toServiceBody({ ...NEW_SERVICE, ...changes });
      const isKept = (own: OfferedService) => isEqual(toServiceBody(fromService(own)), kept);
      if (kept && services.data?.services.some(isKept)) closeForm();
      setOpened(next);
    },
    /** The way back leads to the services, and drops nothing without a question. */
    async leaveForm() {
      // What is on its way may still fail, and is then there again.
      if (saving.busy) setOpened(undefined);
      else if (isEqual(form, opened) || (await askToLeave('form'))) closeForm();
    },
    edit: (change: Partial<ServiceForm>) => setChanges((now) => ({ ...now, ...change })),
    save: () => form && saving.submit(form),
    saving,
    remove: removing.submit,
    isRemoving: removing.busy,
  };
}

export type ServicesEditor = ReturnType<typeof useServicesEditor>;
