/*
 * Turns the coverage snapshot of an offer or a policy into one fixed shape, so that callers need
 * not handle missing lists, null entries or alternative field names. Covers are read first,
 * because the total and the fallback excess are worked out from them. Exclusions and documents are
 * read independently of that, with names and labels in the requested language where the snapshot
 * has them.
 */
import { copyText } from '@/i18n/copyText';
import { listOf, type SentList } from './json';
import { num } from './num';
import { openableUrl } from './openableUrl';
import type { CoverageSnapshot, WordingRecord } from './purchaseRecords';
import { humanize, localized } from './text';

/**
 * A null amount means that none could be read, which differs from 0. Mandatory and optional are
 * not opposites: both are false when the snapshot marks neither, and such a cover still counts
 * towards the total.
 */
export interface Cover {
  code: string;
  name: string;
  mandatory: boolean;
  optional: boolean;
  limitMinor: number | null;
  deductibleMinor: number | null;
  premiumMinor: number | null;
}

export interface CoverageSummary {
  coverages: Cover[];
  exclusions: { code: string; name: string }[];
  documents: { label: string; url: string }[];
  /**
   * The snapshot's own excess, or else the highest deductible among the covers, or null when
   * neither is known.
   */
  excessMinor: number | null;
  /** The sum of the limits of all covers that are not optional. */
  coverTotalMinor: number;
}

/** The entries of a list that may be missing, and whose entries may be null. */
const entries = <T extends object>(list: SentList<T | null> | undefined): Partial<T>[] =>
  listOf(list).map((entry) => entry ?? {});

/** The display form of the covers of an offer or a policy. */
export function normalizeCoverage(
  snapshot: CoverageSnapshot | null | undefined,
  language: string = 'en',
): CoverageSummary {
  // Since typeof null is also 'object', null needs its own check. Anything that is not an object
  // is read as an empty snapshot, so the result has empty lists and a total of 0.
  const terms: CoverageSnapshot = typeof snapshot === 'object' && snapshot !== null ? snapshot : {};

  // The fallback code uses the English name whatever the language asked for, so it stays the same
  // when the language changes.
  const coverages = entries(terms.coverages).map((cover, index): Cover => {
    // The flag may come as true or 1. It is worked out first because a mandatory cover is never
    // optional, even if flagged so.
    const mandatory = cover.mandatory === true || cover.mandatory === 1;
    return {
      // Without a code it goes by its name: each insurer lists its covers in an order of its own.
      code: String(cover.code ?? (localized(cover.name, 'en') || `COVER_${index}`)),
      name:
        localized(cover.name, language) ||
        (cover.code == null ? copyText(language, 'pdCover') : humanize(cover.code)),
      mandatory,
      optional: !mandatory && (cover.optional === true || cover.optional === 1 || cover.is_optional === true),
      limitMinor: num(cover.limit_minor),
      deductibleMinor: num(cover.deductible_minor ?? cover.excess_minor),
      premiumMinor: num(cover.premium_minor),
    };
  });

  const exclusions = entries(terms.exclusions).map((exclusion, index) => ({
    code: String(exclusion.code ?? `EXCL_${index}`),
    name: localized(exclusion.name, language) || humanize(exclusion.code),
  }));

  // Placed first in the list below so that the wording leads. Without an address it drops out
  // there like any other document.
  const wording: WordingRecord = {
    label: copyText(language, 'policyWording'),
    url: terms.policy_wording_url ?? terms.wording_url,
  };
  const documents = [wording, ...entries(terms.documents), ...entries(terms.wording_documents)].flatMap(
    (document) => {
      // The address and the label each go by several field names, and the first that is not null
      // or undefined is taken.
      const url = openableUrl(document.url ?? document.download_url ?? document.href);
      const label = localized(document.label ?? document.name ?? document.title, language);
      // An entry without an openable address is dropped, while one that only lacks a label takes
      // the general one.
      return url ? [{ label: label || copyText(language, 'policyWording'), url }] : [];
    },
  );

  // Null deductibles vanish here but 0 stays, so covers with a deductible of 0 give an excess of 0
  // rather than null.
  const deductibles = coverages.flatMap((cover) => cover.deductibleMinor ?? []);
  return {
    coverages,
    exclusions,
    documents,
    excessMinor:
      num(terms.excess_minor ?? terms.deductible_minor) ??
      (deductibles.length ? Math.max(...deductibles) : null),
    coverTotalMinor: coverages.reduce(
      (sum, cover) => sum + (cover.optional ? 0 : (cover.limitMinor ?? 0)),
      0,
    ),
  };
}
