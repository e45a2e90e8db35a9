/*
 * Keeps the sandbox's users, built from the seed accounts, and finds them by customer or by phone.
 * The list belongs to the box, so changes to a user last as long as its state.
 */
import type { WorkspaceMembership } from '@/core/sessionTypes';
import seed from './accounts.json';
import { type Box, slice } from './box';

export interface User {
  readonly id: string;
  full_name: string;
  phone_e164: string;
  email: string | null;
  email_verified_at: string | null;
  phone_verified_at: string | null;
  password: string;
  workspaces: WorkspaceMembership[];
  /** By module, where the server lets the person do less than their permissions say. */
  capabilities?: Record<string, { view: boolean; actions: readonly string[] }>;
}

const VERIFIED = '2026-03-02T08:00:00.000Z';

/**
 * All seed accounts share one password. Memberships are numbered by their place in the account, as
 * in `member-<id>-0`, so reordering them in the seed changes their ids.
 */
export const people = slice('people', (): User[] =>
  seed.accounts.map(({ id, name, phone, workspaces }) => ({
    id: `user-${id}`,
    full_name: name,
    phone_e164: phone,
    email: `${id}@velmora.test`,
    email_verified_at: VERIFIED,
    phone_verified_at: VERIFIED,
    password: seed.password,
    workspaces: workspaces.map((workspace, index) => ({
      ...workspace,
      membership_id: `member-${id}-${index}`,
    })),
  })),
);

/**
 * A customer is found through the workspaces, since the user carries no customer id; undefined if
 * nobody has it.
 */
export const customerById = (box: Box, id: string) =>
  people(box).find(({ workspaces }) => workspaces.some(({ customer_id }) => customer_id === id));

export const userByPhone = (box: Box, phone: string) => people(box).find((user) => user.phone_e164 === phone);
