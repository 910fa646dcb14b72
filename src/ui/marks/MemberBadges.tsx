import { AiBadge } from './AiBadge';
import { CorvantaTeamBadge } from './CorvantaTeamBadge';
import { VerifiedTick } from './VerifiedTick';

/** Any member record. The server marks these with `true` or with 1. */
type Badged = { verified?: unknown; corvantaTeam?: unknown; isAiPersona?: unknown } | null | undefined;

export const isAiPersona = (member: Badged) => Boolean(member?.isAiPersona);
export const isCorvantaTeam = (member: Badged) => Boolean(member?.corvantaTeam);

/** The badges that follow a member's name, in their order. The row around them gives the gap. */
export function MemberBadges({ member, size = 15 }: { member: Badged; size?: number }) {
  return (
    <>
      {Boolean(member?.verified) && <VerifiedTick size={size} />}
      {isCorvantaTeam(member) && <CorvantaTeamBadge size={size} />}
      {isAiPersona(member) && <AiBadge size={size} />}
    </>
  );
}
