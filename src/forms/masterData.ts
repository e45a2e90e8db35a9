import { path } from '@/core/api/calls';
import { type ValueSuggestion, VehiclesApi } from '@/core/api/vehicles';
import { isRecord, parseJson } from '@/core/domain/json';
import { api } from '@/core/request';
import { plainItems } from '@/platform/plainItems';
import type { MasterDomain, MasterList, MasterValue } from './masterValues';

const DOMAIN_ITEM = 'velmora.masterdata.domain.';
const VERSIONS_ITEM = 'velmora.masterdata.versions';
const VERSIONS_FRESH_MS = 600_000;

type Versions = Readonly<Record<string, { readonly version?: unknown } | undefined>>;

export interface LoadedList {
  readonly list: MasterList;
  /** The list that the values' parents stand in. */
  readonly parents?: MasterList;
}

const held = new Map<string, MasterDomain>();
const underWay = new Map<string, Promise<MasterDomain>>();
let versions: { readonly at: number; readonly byDomain: Versions } | null = null;

/**
 * A list of the server's values. Once seen it is there without a connection, and an old copy is better than
 * none. Vehicles are too many to keep: their lists are asked for each time.
 */
export async function loadList(domainCode: string, listCode: string): Promise<LoadedList | null> {
  if (domainCode === 'vehicle') return { list: await fetchVehicleList(listCode) };
  const domain = await loadDomain(domainCode);
  const list = listOf(domain, listCode);
  if (!list) return null;
  if (!list.parent_list) return { list };

  const [first = '', second] = list.parent_list.split('.');
  const parents = second === undefined ? listOf(domain, first) : listOf(await loadDomain(first), second);
  return { list, parents };
}

/** Callers that ask for a domain while it is on its way share the load. */
export function loadDomain(code: string): Promise<MasterDomain> {
  const shared = underWay.get(code);
  if (shared) return shared;
  const load = currentDomain(code).finally(() => underWay.delete(code));
  underWay.set(code, load);
  return load;
}

/** Proposes a value that a list lacks. Nobody waits for the answer, and a failure is nobody's concern. */
export const suggestValue = (suggestion: ValueSuggestion): Promise<unknown> =>
  VehiclesApi.suggest({ screen: 'quote.risk', ...suggestion }).catch(() => undefined);

async function currentDomain(code: string): Promise<MasterDomain> {
  const copy = held.get(code) ?? (await storedDomain(code));
  const version = (await serverVersions())?.[code]?.version ?? null;
  if (copy && (version === null || version === copy.catalog_version)) return copy;
  try {
    return await fetchDomain(code);
  } catch (error) {
    if (copy) return copy;
    throw error;
  }
}

async function storedDomain(code: string): Promise<MasterDomain | null> {
  const text = await plainItems.get(DOMAIN_ITEM + code).catch(() => null);
  const domain = parseJson(text ?? '');
  if (!isRecord(domain) || !Array.isArray(domain.lists)) return null;
  held.set(code, domain as unknown as MasterDomain);
  return domain as unknown as MasterDomain;
}

async function fetchDomain(code: string): Promise<MasterDomain> {
  const answer = await api<MasterDomain>(path`/master-data/${code}`, { anonymous: true, timeoutMs: 12000 });
  const domain: MasterDomain = {
    code: answer.code,
    catalog_version: answer.catalog_version,
    lists: answer.lists.map(({ code, label, parent_list, selection, allow_other, values }) => ({
      code,
      label,
      parent_list,
      selection,
      allow_other,
      values: values.map(readValue),
    })),
  };
  held.set(code, domain);
  keep(DOMAIN_ITEM + code, domain);
  return domain;
}

async function fetchVehicleList(code: string): Promise<MasterList> {
  const answer = await api<{ values?: readonly MasterValue[] | null } | undefined>(
    path`/master-data/vehicle/${code}?limit=500`,
    { anonymous: true, timeoutMs: 8000 },
  );
  const values = (answer?.values ?? []).map(readValue);
  return { code, label: { en: code, fr: code }, allow_other: true, values };
}

/** None while the server cannot be asked: the copies at hand then serve as they are. */
async function serverVersions(): Promise<Versions | null> {
  if (versions && Date.now() - versions.at < VERSIONS_FRESH_MS) return versions.byDomain;
  try {
    const answer = await api<{ domains?: Versions | null } | undefined>('/master-data/versions', {
      anonymous: true,
      timeoutMs: 6000,
      networkRetries: 0,
    });
    versions = { at: Date.now(), byDomain: answer?.domains ?? {} };
    keep(VERSIONS_ITEM, versions.byDomain);
    return versions.byDomain;
  } catch {
    return null;
  }
}

const listOf = (domain: MasterDomain, code: string) => domain.lists.find((list) => list.code === code);

const readValue = ({
  code,
  label,
  parent,
  aliases,
  attributes,
  is_other,
  common,
}: MasterValue): MasterValue => ({
  code,
  label: { en: label?.en ?? '', fr: label?.fr ?? '' },
  parent,
  aliases,
  attributes,
  is_other,
  common,
});

/** A full phone must not keep a form from opening. */
function keep(key: string, value: unknown): void {
  plainItems.set(key, JSON.stringify(value)).catch(() => {});
}
