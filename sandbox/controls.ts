import { Hono } from 'hono';
import { runtimeDocument } from './areas/runtime';
import { clockOffset } from './box';
import { byId, type Env } from './http';
import { insurerDesk } from './market/byHand';
import { claimById, close } from './market/claims';
import { doubleCharges, operators } from './market/payments';
import { people } from './people';

export interface Fault {
  /** Matches the start of a path under the API's base, `/payments`. */
  readonly path: string;
  readonly method?: string;
  /** Refuse the request, drop it unseen, or do it and lose the answer. */
  readonly kind?: 'fail' | 'drop' | 'lose';
  readonly status?: number;
  readonly code?: string;
  /** Do it, and say this in place of the answer. */
  readonly body?: unknown;
  readonly delayMs?: number;
  /** How many requests it meets; one unless told. */
  times?: number;
}

export interface SeenRequest {
  readonly method: string;
  readonly path: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string;
  readonly at: string;
}

/** Not part of the kept state: a reload starts without faults and with an empty list. */
export class Controls {
  faults: Fault[] = [];
  requests: SeenRequest[] = [];

  take(method: string, path: string): Fault | undefined {
    const fault = this.faults.find(
      (each) => path.startsWith(each.path) && (!each.method || each.method === method),
    );
    if (!fault) return undefined;
    fault.times = (fault.times ?? 1) - 1;
    if (fault.times <= 0) this.faults = this.faults.filter((each) => each !== fault);
    return fault;
  }
}

export const controlRoutes = (controls: Controls, reset: () => void) =>
  new Hono<Env>()
    .post('/reset', (c) => {
      reset();
      return c.json({ data: null });
    })
    .post('/faults', async (c) => {
      // The list may be another one by the time the body is read.
      const fault = await c.req.json();
      controls.faults.push(fault);
      return c.json({ data: controls.faults });
    })
    .delete('/faults', (c) => {
      controls.faults = [];
      return c.json({ data: [] });
    })
    .get('/requests', (c) => c.json({ data: controls.requests }))
    .post('/clock', async (c) => {
      const { advanceMs } = (await c.req.json()) as { advanceMs: number };
      clockOffset(c.var.box).ms += advanceMs;
      return c.json({ data: { now: c.var.box.time() } });
    })
    .patch('/people/:id', async (c) => {
      const person = byId(people(c.var.box), `user-${c.req.param('id')}`);
      Object.assign(person, await c.req.json());
      return c.json({ data: person });
    })
    .post('/claims/:id/close', (c) => {
      close(c.var.box, claimById(c.var.box, c.req.param('id')));
      return c.json({ data: null });
    })
    .get('/double-charges', (c) => c.json({ data: doubleCharges(c.var.box) }))
    .patch('/insurer', async (c) => {
      Object.assign(insurerDesk(c.var.box), await c.req.json());
      return c.json({ data: insurerDesk(c.var.box) });
    })
    .patch('/operators', async (c) => {
      Object.assign(operators(c.var.box), await c.req.json());
      return c.json({ data: operators(c.var.box) });
    })
    .patch('/runtime', async (c) => {
      Object.assign(runtimeDocument(c.var.box), await c.req.json());
      return c.json({ data: runtimeDocument(c.var.box) });
    });
