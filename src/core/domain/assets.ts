/*
 * Brings asset records of different shapes into one form by filling each member from the first
 * source that has it: the record itself, then older or looser members, then its facts. Lists go
 * through the same conversion row by row, and the small helpers below read the converted result.
 */
import type { AssetRecord } from '@/core/api/assets';
import { rows } from '@/core/page';
import { filledText, recordOf, textOf } from './json';

/** A saved asset in the one form that screens read, however old its record is. */
export interface Asset extends AssetRecord {
  type: string;
  status: string;
  label: string;
  registration_number?: string;
  make?: string;
  model?: string;
  year?: number;
}

export function normalizeAsset(record: AssetRecord): Asset {
  const facts = recordOf(record.facts);
  // Trimming comes first so that a plate of blanks counts as absent rather than as text.
  const fact = (name: string) => filledText(textOf(facts[name])?.trim());
  // Text such as '2012' becomes a number here; a record with no year gives NaN, which ends as
  // undefined below.
  const year = Number(record.year ?? facts.year ?? facts.manufacture_year);
  return {
    ...record,
    facts,
    type: record.type ?? 'VEHICLE',
    status: record.status ?? '',
    label: record.label ?? record.display_name ?? '',
    registration_number:
      record.registration_number ?? record.external_reference ?? fact('registration_number'),
    make: record.make ?? fact('make'),
    model: record.model ?? fact('model'),
    year: year > 0 && Number.isFinite(year) ? year : undefined,
  };
}

export const normalizeAssetList = (answer: unknown): Asset[] => rows<AssetRecord>(answer).map(normalizeAsset);

export const isVerifiedAsset = ({ status }: Asset): boolean => ['VERIFIED', 'ACTIVE'].includes(status);

/** "Toyota · Corolla · 2016" */
export const assetFacts = ({ make, model, year }: Asset): string =>
  [make, model, year].filter(Boolean).join(' · ');
