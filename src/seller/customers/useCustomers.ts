/*
 * Keeps which store and which sort are chosen, and loads the customers for that pair. All stores
 * and a single store have different requests and readers, but both come out as the same rows. Only
 * the list of all stores goes into the app's store, from where it fills the page while the next
 * visit loads.
 */
import { useState } from 'react';

import { Customer } from '@/core/api/Customer';
import { fetchCustomersSuccess } from '@/core/store/slices/customerSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { readList, readRecord } from '@/lib/read';
import { usePagedList } from '@/lib/usePagedList';
import { ALL_STORES } from '@/seller/kit/storeChoices';

import { readCustomer, readStoreCustomers } from './CustomerRow';
import { customersQuery } from './customerSorts';

/** The customers of one store, or of all of them in any order. */
export function useCustomers() {
  const dispatch = useAppDispatch();
  const lastSeen = useAppSelector((state) => state.customerReducer.customers);
  const [{ storeId, sortId }, setScope] = useState<{ storeId: string; sortId?: string }>({
    storeId: ALL_STORES,
  });

  // The signal is checked after the wait, so that an abandoned request does not replace the stored
  // customers.
  async function fetchCustomers(signal: AbortSignal) {
    const { customerData } = readRecord(await Customer.customers(customersQuery(sortId), signal));
    const customers = readList(customerData, readCustomer);
    if (!signal.aborted) dispatch(fetchCustomersSuccess(customers));
    return customers;
  }

  // Store and sort are part of the key, so each pair has its own list. Everything comes in one
  // page.
  const source = usePagedList(['customers', storeId, sortId], async (_page, { signal }) => {
    if (storeId === ALL_STORES) return { items: await fetchCustomers(signal), hasMore: false };
    const { orderData } = readRecord(await Customer.customersByStoreId(storeId, signal));
    return { items: readStoreCustomers(orderData), hasMore: false };
  });
  // With a store or a sort chosen, the stored rows could be the wrong ones or in the wrong order.
  const isFirstLook = source.status === 'loading' && storeId === ALL_STORES && !sortId;

  return {
    source,
    customers: isFirstLook ? lastSeen : source.items,
    storeId,
    // Replaces the whole scope, which also drops the sort.
    showStore: (id: string) => setScope({ storeId: id }),
    /** One store's customers cannot be sorted, so this shows all. */
    sortBy: (id: string) => setScope({ storeId: ALL_STORES, sortId: id }),
  };
}
