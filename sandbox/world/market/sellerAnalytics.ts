/*
 * Works out the figures of a seller's dashboard from the orders of the given stores. Sales, which
 * leave out cancelled and returned orders, are cut into the chosen period and the one just before
 * it, and `figure` runs the same measure over both. The shares by country and category come from
 * the chosen period alone. The revenue chart covers the twelve months up to the end date, and the
 * recent orders ignore the dates altogether.
 */
import dayjs from 'dayjs';
import { countBy, sum, uniqBy } from 'es-toolkit';

import type { SellerAnalytics } from '@/seller/home/SellerInfo';

import { CATEGORIES } from './categories.ts';
import { COUNTRIES } from './countries.ts';
import { orderForSeller } from './orderViews.ts';
import { soldListing } from './products.ts';
import { incomeOf, ordersIn, salesIn } from './sales.ts';
import type { StoredOrder } from './StoredOrder.ts';
import { getStore } from './stores.ts';

const MONTHS = 12;
const RECENT = 5;

/**
 * Both ends count, so neighbouring periods must not share a moment.
 */
const between = (list: StoredOrder[], from: dayjs.Dayjs, to: dayjs.Dayjs) =>
  list.filter(({ createdAt }) => !dayjs(createdAt).isBefore(from) && !dayjs(createdAt).isAfter(to));

const buyersOf = (list: StoredOrder[]) => uniqBy(list, ({ buyerId }) => buyerId).length;

/** Most frequent first. */
function sharesOf(names: string[]) {
  // Names with equal counts stay in the order `Object.entries` gives, as the sort is stable.
  const counts = Object.entries(countBy(names, (name) => name)).toSorted(([, a], [, b]) => b - a);
  // Each share is rounded by itself, so the sum may miss 100: three names seen once each give 33,
  // 33 and 33. No names give an empty list.
  return counts.map(([name, count]) => ({ name, percent: Math.round((count / names.length) * 100) }));
}

/**
 * Orders without an address, or with a country code that is not in the list, count as Online.
 */
const countryOfOrder = ({ address }: StoredOrder) =>
  COUNTRIES.find(({ code }) => code === address?.countryCode)?.name ?? 'Online';

const categoryOf = ({ productId }: StoredOrder['lines'][number]) =>
  CATEGORIES.find(({ id }) => id === soldListing(productId)?.categoryId)?.name ?? 'Other';

/** How these stores sold from one moment to another, beside the same span of time before. */
export function sellerAnalytics(storeIds: number[], startDate: string, endDate: string): SellerAnalytics {
  const start = dayjs(startDate);
  const end = dayjs(endDate);
  const sales = salesIn(storeIds);
  const now = between(sales, start, end);
  // As long as the chosen period and ending 1 ms before it. For 11 March to 21 March, both at
  // midnight, it runs from 1 March to the last millisecond of 10 March.
  const before = between(sales, start.subtract(end.diff(start), 'ms'), start.subtract(1, 'ms'));
  // Someone who follows two of the stores counts twice. With 60 followers, 3 buyers make a
  // conversion rate of 5.
  const followers = sum(storeIds.map((id) => getStore(id).numberOfFollower));

  const figure = (valueOf: (list: StoredOrder[]) => number) => ({
    current: valueOf(now),
    last: valueOf(before),
  });
  // Oldest first: index 0 is 11 months before the month of the end date, index 11 that month
  // itself.
  const months = Array.from({ length: MONTHS }, (_, index) =>
    end.startOf('month').subtract(MONTHS - 1 - index, 'month'),
  );
  const countries = sharesOf(now.map(countryOfOrder));

  return {
    analytics: {
      totalSales: figure(incomeOf),
      // In percent of those who follow a store.
      conversionRate: figure((list) => (followers ? Math.round((buyersOf(list) / followers) * 100) : 0)),
      orders: figure((list) => list.length),
      products: figure((list) => sum(list.map(({ lines }) => lines.length))),
      customers: figure(buyersOf),
    },
    revenueStatics: {
      x: months.map((month) => month.toISOString()),
      y: months.map((month) => incomeOf(between(sales, month, month.endOf('month')))),
    },
    orderData: ordersIn(storeIds)
      .slice(0, RECENT)
      .map(orderForSeller)
      .map(({ date, customer, total, fulfillmentStatus }) => ({
        date: dayjs(date).format('DD/MM/YYYY'),
        customer,
        total,
        fulfillmentStatus,
      })),
    categoryData: sharesOf(now.flatMap(({ lines }) => lines.map(categoryOf))),
    countryGraph: countries.map(({ percent }) => ({ y: percent })),
    countryData: countries,
  };
}
