import { addressContract } from '@/core/api/addressContract';

/** By its shape alone: the checksum in its capitals is not looked at. */
export const isAddr = (text: string) => /^0x[\da-fA-F]{40}$/.test(text.trim());

/** Addresses come with and without the capitals of their checksum. */
export const sameAddress = (one?: string | null, other?: string | null) =>
  Boolean(one) && one?.toLowerCase() === other?.toLowerCase();

export function formatTokenAddress(address: string): string {
  const lower = address.toLowerCase();
  return `${lower.slice(0, 4)}...${lower.slice(-4)}`;
}

export function shortenAddress(address: unknown, head = 6, tail = 4): string {
  if (typeof address !== 'string') return '';
  const text = address.trim();
  return text.length <= head + tail + 1 ? text : `${text.slice(0, head)}…${text.slice(text.length - tail)}`;
}

export function getTokenNameByAddress(address?: string | null): string {
  const [name = 'Token'] =
    Object.entries(addressContract).find(
      ([, known]) => address && known.toLowerCase() === address.toLowerCase(),
    ) ?? [];
  return name === 'MARKETPLACE_TOKEN' ? 'ETH' : name;
}
