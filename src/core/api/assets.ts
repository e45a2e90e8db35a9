/*
 * Reads, creates and documents the things a customer can insure. What is read passes through the
 * normalizers of the domain, while answers to writes are handed on without them. `createVehicle`
 * and `createObject` both end in `create`. An upload answers with a scan, whose id `confirmScan`
 * needs together with the fields to confirm.
 */
import { normalizeAsset, normalizeAssetList } from '../domain/assets';
import { api } from '../request';
import { path, post } from './calls';
import { timeFor } from './uploads';

export type AssetFacts = Readonly<Record<string, unknown>>;

export interface AssetRecord {
  id: string;
  type?: string | null;
  status?: string | null;
  display_name?: string | null;
  label?: string | null;
  external_reference?: string | null;
  registration_number?: string | null;
  make?: string | null;
  model?: string | null;
  year?: number | string | null;
  facts?: AssetFacts | null;
  /**
   * Lets members through that are not listed above, but as unknown, so they have to be checked
   * before use.
   */
  [member: string]: unknown;
}

/** What the server read on the photo of a registration card. */
export interface AssetScan {
  id: string;
  extracted_fields?: Readonly<Record<string, string | number | null>> | null;
}

export interface AssetInput {
  type: string;
  display_name: string;
  external_reference?: string | null;
  facts?: AssetFacts | null;
}

/** The customer's own vehicles and other things to insure. */
export const AssetsApi = {
  list: async () => normalizeAssetList(await api('/mobile/assets')),
  show: async (id: string) => normalizeAsset(await api(path`/mobile/assets/${id}`)),
  create: (input: AssetInput) => post<AssetRecord>('/mobile/assets', input, { changes: 'assets' }),
  // The plate becomes `external_reference`. An empty one turns into null through `||`; with `??`
  // the empty text would be sent.
  createVehicle: (vehicle: { display_name: string; registration_number?: string; facts: AssetFacts }) =>
    AssetsApi.create({
      type: 'VEHICLE',
      display_name: vehicle.display_name,
      external_reference: vehicle.registration_number || null,
      facts: vehicle.facts,
    }),
  // The input is spread first so that the two lines after it win: an empty reference becomes null
  // and missing facts become an empty object.
  createObject: (input: AssetInput) =>
    AssetsApi.create({
      ...input,
      external_reference: input.external_reference || null,
      facts: input.facts ?? {},
    }),
  // `bytes` is not sent; it only sets how long the upload may take, so it should match the size of
  // what the form holds.
  uploadDocument: (id: string, form: FormData, bytes: number) =>
    post<AssetScan>(path`/mobile/assets/${id}/documents`, form, {
      changes: 'assets',
      timeoutMs: timeFor(bytes),
    }),
  confirmScan: (id: string, scanId: string, fields: AssetFacts) =>
    post(path`/mobile/assets/${id}/scan/${scanId}/confirm`, { fields }, { changes: 'assets' }),
};
