import { readNumber, readRecord, readText } from '@/lib/read';

/** What holds for every member who is not an admin. */
export interface GroupRules {
  adminsOnly: boolean;
  sendMedia: boolean;
  sendVoice: boolean;
  sendLinks: boolean;
  /** Calls and meetings. */
  startCalls: boolean;
  slowModeSeconds: number;
}

export interface MemberRestriction {
  /** Present on every muted member, also one muted for good. */
  mutedUntil?: string;
  mutedForever: boolean;
  textOnly: boolean;
}

export interface GroupPermissions {
  permissions: GroupRules;
  /** `isAdmin` holds for the owner too. */
  me: MemberRestriction & { isAdmin: boolean; isBanned: boolean };
}

export function readMemberRestriction(value: unknown): MemberRestriction {
  const { mutedUntil, mutedForever, textOnly } = readRecord(value);
  return {
    mutedUntil: readText(mutedUntil),
    mutedForever: mutedForever === true,
    textOnly: textOnly === true,
  };
}

/** What the answer does not forbid is allowed. */
export function readGroupPermissions(value: unknown): GroupPermissions {
  const rules = readRecord(readRecord(value).permissions);
  const me = readRecord(readRecord(value).me);
  return {
    permissions: {
      adminsOnly: rules.adminsOnly === true,
      sendMedia: rules.sendMedia !== false,
      sendVoice: rules.sendVoice !== false,
      sendLinks: rules.sendLinks !== false,
      startCalls: rules.startCalls !== false,
      slowModeSeconds: readNumber(rules.slowModeSeconds) ?? 0,
    },
    me: { ...readMemberRestriction(me), isAdmin: me.isAdmin === true, isBanned: me.isBanned === true },
  };
}
