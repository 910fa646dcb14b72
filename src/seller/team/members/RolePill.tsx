/*
 * Shows a team role as a pill whose word and tone both follow from the role: 'MANAGER' gives
 * strings.MANAGER in yellow.
 */
import { usePack } from '@/i18n/usePack';
import { SellerPill } from '@/seller/kit/SellerPill';
import type { TeamRole } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';

const TONES = { OWNER: 'ink', MANAGER: 'yellow', SELLER: 'plain' } as const;

export function RolePill({ role }: { role: TeamRole }) {
  const strings = usePack(teamTexts);
  return <SellerPill label={strings[role]} tone={TONES[role]} />;
}
