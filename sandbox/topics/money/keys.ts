/*
 * Keeps a member's wallet address and serves what depends on it: the on-chain balance, the
 * onboarding airdrop and the wallet's event list. The address lives in `me.smartAccountAddress`;
 * it is set by binding or by a signed rotation, and the balance and airdrop routes read it, so one
 * of those has to come first. The backup and vCVQ claims are separate and leave a time on the
 * member that marks them as done.
 */
import { TOKENS } from '../../chain/anvil.ts';
import { balanceOf, credit, loadViem } from '../../chain/tokens.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { vcvqText } from '../../world/ledger.ts';
import type { Member } from '../../world/members.ts';
import { walletEvents } from '../../world/walletEvents.ts';

const WELCOME_CVQ = '10';

const welcomed = createState(() => new Set<number>());

/**
 * Checks the shape only: 0x and 40 hex digits in either letter case, without verifying a checksum.
 */
const isAddress = (text: string) => /^0x[\da-f]{40}$/i.test(text);
const sameAddress = (a: string | undefined, b: string | undefined) => a?.toLowerCase() === b?.toLowerCase();

api.put('user/me/smart-account', ({ me, body }) => {
  const address = body.optional.text('smartAccountAddress');
  if (address && !isAddress(address)) refuse(400, 'INVALID_SMART_ACCOUNT');
  // Sending the bound address again is accepted even in another letter case; replacing it with a
  // different one is refused here and goes through the rotation route.
  if (address && me.smartAccountAddress && !sameAddress(address, me.smartAccountAddress))
    refuse(400, 'SMART_ACCOUNT_ALREADY_BOUND');
  me.smartAccountAddress = address;
  return { data: { smartAccountAddress: address ?? null } };
});

api.post('user/me/wallet-rotated', async ({ me, body }) => {
  const [oldAddress, newAddress, message] = [
    body.text('oldAddress'),
    body.text('newAddress'),
    body.text('signatureMessage'),
  ];
  body.oneOf('walletType', ['bip39']);
  if (sameAddress(oldAddress, newAddress)) refuse(400, 'OLD_AND_NEW_ADDRESS_EQUAL');
  // The signed text must contain both addresses exactly as they were sent, letter case included,
  // which ties the signature to this pair.
  if (!message.startsWith(`Corvanta wallet rotation: ${oldAddress} -> ${newAddress} at `))
    refuse(400, 'INVALID_SIGNATURE_MESSAGE');

  const { recoverMessageAddress, isHex } = await loadViem();
  const signature = body.text('signature');
  // A signature that is not hex, or from which no signer can be recovered, becomes undefined. That
  // matches no address, so the member gets the 401 below instead of an unhandled error.
  const signer = isHex(signature)
    ? await recoverMessageAddress({ message, signature }).catch(() => undefined)
    : undefined;
  if (!sameAddress(signer, newAddress)) refuse(401, 'SIGNATURE_DOES_NOT_MATCH_NEW_ADDRESS');

  me.smartAccountAddress = newAddress;
  const migrationTxHashes = body.optional.texts('migrationTxHashes') ?? [];
  walletEvents(me.id).push({
    type: 'WALLET_ROTATION',
    timestamp: now(),
    oldAddress,
    newAddress,
    walletType: 'bip39',
    migrationTxHashes,
  });
  return { data: { smartAccountAddress: newAddress } };
});

api.post('user/me/backup-completed', ({ me }) => {
  // Must be read before the next line fills the time in. `??=` keeps the first confirmation, so a
  // repeat returns the old time with `alreadyConfirmed` true.
  const alreadyConfirmed = Boolean(me.backupCompletedAt);
  me.backupCompletedAt ??= now();
  return { data: { backupCompletedAt: me.backupCompletedAt, alreadyConfirmed } };
});

api.get('user/me/onchain-balance', async ({ me, query }) => {
  const owner = me.smartAccountAddress ?? refuse(400, 'NO_SMART_ACCOUNT_ADDRESS');
  const contract = query.optional.text('contract');
  // Stays undefined for an unknown contract, which is then refused. With no contract in the query,
  // the balance is that of the native coin, POL.
  const token = (['CVQ', 'USDC'] as const).find((name) => sameAddress(TOKENS[name].address, contract));
  return { data: await balanceOf(contract ? found(token, 'TOKEN_NOT_FOUND') : 'POL', owner) };
});

api.post('wallet/claim-onboarding-airdrop', async ({ me, body }) => {
  const address = body.text('smartAccountAddress');
  if (welcomed().has(me.id)) refuse(409, 'ALREADY_CLAIMED');
  if (!me.emailVerifiedAt) refuse(403, 'EMAIL_NOT_VERIFIED');
  if (!sameAddress(address, me.smartAccountAddress)) refuse(400, 'INVALID_RECIPIENT');
  // Marked before the `await`, so that a second request arriving while the credit is still running
  // is refused.
  welcomed().add(me.id);
  await credit('CVQ', address, WELCOME_CVQ);
  walletEvents(me.id).push({ type: 'AIRDROP_CLAIM', timestamp: now(), token: 'CVQ', amount: WELCOME_CVQ });
  return { data: { cvqToken: WELCOME_CVQ } };
});

const voucherOf = ({ id, vcvqClaimedAt }: Member) => ({
  qvrToken: vcvqText(id),
  vcvqClaimedAt: vcvqClaimedAt ?? null,
});

api.get('wallet/vcvq-claim-status', ({ me }) => ({ data: voucherOf(me) }));

api.post('wallet/claim-vcvq', ({ me }) => {
  if (me.vcvqClaimedAt) refuse(409, 'ALREADY_CLAIMED');
  // Has to be set before `voucherOf` reads it for the answer.
  me.vcvqClaimedAt = now();
  return { data: { userId: me.id, ...voucherOf(me) } };
});

api.get('wallet/identity-wallets', () => ({ data: { wallets: [] } }));
