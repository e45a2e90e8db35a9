/*
 * Draws UUIDs and random bytes from Node's own crypto module.
 */
import * as node from 'node:crypto';
import type * as phone from './random';

export const randomUuid: typeof phone.randomUuid = () => node.randomUUID();

export const randomBytes: typeof phone.randomBytes = (length) => new Uint8Array(node.randomBytes(length));
