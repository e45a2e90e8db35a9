import { create } from 'zustand';
import { useLanguage } from '@/i18n/language';
import { AuthApi } from './api/auth';
import { ApiError, AppError } from './apiError';
import { inTurn } from './inTurn';
import { hydrateStartStatus, statusAfterNetworkFailure } from './links';
import { newestWins } from './newestWins';
import { handOverPhone, runAll, wipePersonalData } from './personalData';
import { whileSigningOut } from './request';
import { SessionCache } from './sessionCache';
import { SessionMark } from './sessionMark';
import type { SessionBootstrap, SessionStatus, SessionUser, WorkspaceMembership } from './sessionTypes';
import { TokenVault } from './vault';

interface SessionState {
  readonly status: SessionStatus;
  /** The document is the one kept on the phone: the server could not be reached. */
  readonly offline: boolean;
  readonly bootstrap: SessionBootstrap | null;
  readonly activeWorkspace: WorkspaceMembership | null;
  readonly error: string | null;
}

interface SessionStore extends SessionState {
  /** Brings the session back at start, or brings it up to date. Never fails. */
  hydrate(): Promise<void>;
  /** Takes over a fresh sign-in, whose tokens are stored already. */
  completeAuthentication(document: SessionBootstrap): Promise<void>;
  selectWorkspace(workspace: WorkspaceMembership): Promise<void>;
  /** Fetches the workspaces anew and works in the given tenant's, if there is one. */
  refreshWorkspaces(tenantId?: string): Promise<SessionBootstrap>;
  /** Takes over what the account has just been changed to. On a slow line the document that says so is long in coming. */
  changeUser(change: Partial<SessionUser>): Promise<void>;
  /** Ends the session here at once. The server is told afterwards, if it can be reached. */
  signOut(): Promise<void>;
  /** Ends every session of the account, or changes nothing when the server cannot be told. */
  signOutEverywhere(): Promise<void>;
  /** Ends an expired session. The person's data waits for their return. */
  invalidate(): Promise<void>;
  clearError(): void;
}

const ANONYMOUS: SessionState = {
  status: 'anonymous',
  offline: false,
  bootstrap: null,
  activeWorkspace: null,
  error: null,
};

export function isCredentialFailure(error: unknown): boolean {
  return error instanceof ApiError && (error.status === 401 || error.code === 'SESSION_EXPIRED');
}

/** A start waits so long for the server where the phone knows who is signed in; the answer is taken over later. */
const START_WAIT_MS = 3_000;

// The steps that change what is stored run one after another, or a sign-out could be half undone.
const oneByOne = inTurn();

const ifStill = (asked: number, work: () => unknown): Promise<void> =>
  oneByOne(async () => {
    if (asked === TokenVault.session()) await work();
  });

export const useSession = create<SessionStore>()((set, get) => {
  const signedIn = (
    bootstrap: SessionBootstrap,
    activeWorkspace: WorkspaceMembership | null,
    offline = false,
  ) => set({ status: 'authenticated', offline, bootstrap, activeWorkspace, error: null });

  /** Whatever fails on the way, the session is over: a full phone deletes next to nothing. */
  const end = async (steps: readonly (() => unknown)[], error: string | null = null) => {
    await runAll(steps).catch(() => {});
    set({ ...ANONYMOUS, error });
  };
  const leave = () => oneByOne(() => end([TokenVault.clear, wipePersonalData]));
  const expire = () => end([TokenVault.clear, SessionCache.remove], 'SESSION_EXPIRED');

  /** Without an answer a signed-in person stays signed in. */
  const carryOn = (previous: SessionStatus, error: unknown) => {
    if (statusAfterNetworkFailure(previous) === 'authenticated') return set({ offline: true, error: null });
    const message = (error instanceof Error && error.message) || 'NETWORK_UNAVAILABLE';
    set({ ...ANONYMOUS, status: 'error', offline: true, error: message });
  };

  /** Brings back the session that the phone has kept, unless one is open by now. */
  const openKept = async () => {
    if (get().status === 'authenticated') return;
    const kept = await SessionCache.read();
    if (kept) signedIn(kept, await pickWorkspace(kept).catch(() => null), true);
  };

  /** Whoever has tokens gets in only when nothing of the person before is left. */
  const admit = async (document: SessionBootstrap) => {
    try {
      await handOverPhone(document);
    } catch (error) {
      if (error instanceof AppError) await end([TokenVault.clear]);
      throw error;
    }
  };

  const documents = newestWins();

  const fetchSession = async (asked: number) => {
    const isNewest = documents.ask();
    const waiting = setTimeout(() => void ifStill(asked, openKept), START_WAIT_MS);
    try {
      const document = await AuthApi.session();
      await ifStill(asked, async () => {
        if (!isNewest()) return;
        await admit(document);
        const workspace = await pickWorkspace(document, get().activeWorkspace);
        await SessionCache.write(document);
        signedIn(document, workspace);
      });
    } catch (error) {
      await ifStill(asked, async () => {
        if (isCredentialFailure(error)) return expire();
        await openKept();
        if (isNewest()) carryOn(get().status, error);
      });
    } finally {
      clearTimeout(waiting);
    }
  };

  return {
    ...ANONYMOUS,
    status: 'booting',

    async hydrate() {
      const asked = TokenVault.session();
      const previous = get().status;
      set({ status: hydrateStartStatus(previous), error: null });
      await useLanguage.getState().loadLanguage();

      try {
        const tokens = await Promise.all([TokenVault.access(), TokenVault.refresh()]);
        if (!tokens.some(Boolean)) return await ifStill(asked, () => set(ANONYMOUS));
        if (previous !== 'authenticated' && !(await SessionMark.isThere()))
          return await ifStill(asked, () => end([TokenVault.clear, SessionCache.remove]));
      } catch (error) {
        return ifStill(asked, () => carryOn(previous, error));
      }

      await fetchSession(asked);
      // Still so when somebody signs in meanwhile: theirs is a new session, not one brought back.
      if (get().status === 'booting') set(ANONYMOUS);
    },

    completeAuthentication: (document) =>
      oneByOne(async () => {
        await admit(document);
        const workspace = onlyWorkspace(document);
        if (workspace) await TokenVault.setTenant(workspace.tenant_id);
        await SessionCache.write(document);
        signedIn(document, workspace);
      }),

    selectWorkspace: (workspace) =>
      oneByOne(async () => {
        const isMine = get().bootstrap?.workspaces.some((each) => isSame(each, workspace));
        if (!isMine) throw new AppError('WORKSPACE_NOT_ASSIGNED');
        await TokenVault.setTenant(workspace.tenant_id);
        set({ activeWorkspace: workspace });
      }),

    async refreshWorkspaces(tenantId) {
      const asked = TokenVault.session();
      const isNewest = documents.ask();
      const answer = await AuthApi.session();
      await ifStill(asked, async () => {
        // Whoever has changed their name meanwhile keeps it.
        const document = isNewest() ? answer : { ...answer, user: get().bootstrap?.user ?? answer.user };
        await admit(document);
        const { workspaces } = document;
        const active = get().activeWorkspace;
        const workspace =
          workspaces.find((each) => tenantId && each.tenant_id === tenantId) ??
          workspaces.find((each) => active && isSame(each, active)) ??
          onlyWorkspace(document);
        if (workspace) await TokenVault.setTenant(workspace.tenant_id);
        await SessionCache.write(document);
        set({ status: 'authenticated', offline: false, bootstrap: document, activeWorkspace: workspace });
      });
      return answer;
    },

    changeUser: (change) =>
      ifStill(TokenVault.session(), async () => {
        const { bootstrap } = get();
        if (!bootstrap) return;
        documents.overtake();
        const changed = { ...bootstrap, user: { ...bootstrap.user, ...change } };
        set({ bootstrap: changed });
        await SessionCache.write(changed);
      }),

    async signOut() {
      const tokens = await Promise.all([TokenVault.access(), TokenVault.refresh()]).catch(() => null);
      await leave();
      if (tokens) void AuthApi.logout(...tokens).catch(() => {});
    },

    signOutEverywhere: () =>
      whileSigningOut(async () => {
        await AuthApi.logoutAll();
        await leave();
      }),

    invalidate: () => oneByOne(expire),

    clearError: () => set({ error: null }),
  };
});

const isSame = (one: WorkspaceMembership, other: WorkspaceMembership) =>
  one.membership_id === other.membership_id;

const onlyWorkspace = ({ workspaces }: SessionBootstrap): WorkspaceMembership | null =>
  workspaces.length === 1 ? (workspaces[0] ?? null) : null;

/** The workspace last worked in, else the only one there is. Of two roles in one firm the open one stays open. */
async function pickWorkspace(
  document: SessionBootstrap,
  active: WorkspaceMembership | null = null,
): Promise<WorkspaceMembership | null> {
  const tenantId = await TokenVault.tenant();
  const there = document.workspaces.filter((workspace) => workspace.tenant_id === tenantId);
  const last = there.find((workspace) => active && isSame(workspace, active)) ?? there[0];
  if (last) return last;
  const only = onlyWorkspace(document);
  if (only) await TokenVault.setTenant(only.tenant_id);
  return only;
}
