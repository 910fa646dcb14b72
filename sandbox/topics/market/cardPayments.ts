import { api } from '../../kit/routes.ts';

/** @provisional Only the configuration. */
api.get('stripe-pay/config', () => ({ data: { available: true, mode: 'test' } }));
