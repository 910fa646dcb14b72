import type { ShippoLabelView } from '@/market/delivery/shippoRecords';

/** Stands for a carrier's label that cannot be read now. */
export const unavailableView = (orderId: string, code: string | undefined): ShippoLabelView => ({
  orderId,
  status: 'QUOTED',
  isTest: false,
  paid: { carrier: '', serviceName: '', priceUsd: 0 },
  options: [],
  error: code === 'OFFLINE' ? 'OFFLINE' : 'LABEL_PROVIDER_UNAVAILABLE',
});
