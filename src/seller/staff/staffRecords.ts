import { readId, readIfRecord, readList, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

export interface StaffMember {
  userId: string;
  /** Some answers leave it to the member's details. */
  userName?: string;
}

export function readStaffMember(value: unknown): StaffMember | undefined {
  const raw = readRecord(value);
  const userId = readId(raw.userId);
  return userId ? { userId, userName: readText(raw.userName) } : undefined;
}

/** A task of the permission catalogue, with the rights that it consists of. */
export interface PermissionTask {
  name: string;
  options: { label: string; id: string }[];
}

/** Besides its name, each member of a task is a right: its label and its id. */
export const readPermissionTask = (value: unknown) =>
  readIfRecord(value, ({ task_name, ...rights }): PermissionTask => ({
    name: readText(task_name) ?? '',
    options: readList(Object.entries(rights), (entry) => {
      const [label, right] = entry as [string, unknown];
      const id = readId(right);
      return id ? { label, id } : undefined;
    }),
  }));

export interface StaffTask {
  id: string;
  subtask: string;
  selected: boolean;
}

export interface StaffMemberDetails {
  userName: string;
  email: string;
  createdAt?: string;
  storeIds: string[];
  /** By the title of their section. */
  permissions: Record<string, StaffTask[]>;
}

function readStaffTask(value: unknown): StaffTask | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { id, subtask: readText(raw.subtask) ?? '', selected: raw.selected === true } : undefined;
}

export function readStaffMemberDetails(answer: unknown): StaffMemberDetails {
  const raw = readRecord(answer);
  return {
    userName: readText(raw.userName) ?? '',
    email: readText(raw.email) ?? '',
    createdAt: readTime(raw.createdAt),
    storeIds: readList(raw.storeIds, readId),
    permissions: Object.fromEntries(
      Object.entries(readRecord(raw.permissions)).map(([title, tasks]) => [
        title,
        readList(tasks, readStaffTask),
      ]),
    ),
  };
}
