/*
 * Holds the help topics with the questions under each, and searches them. Entries are copy keys,
 * not text, so `foundTopics` translates each question and answer through the `t` it is given and
 * searches the words of that language.
 */
import type { BrandTint } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import { matchesQuery } from '@/ui/filters/searchText';
import type { IconName } from '@/ui/kit/iconPaths';

/**
 * Within this module the name hides the global `Number` type. The narrow union lets the compiler
 * check the keys built in `numbered` against `CopyKey`.
 */
type Number = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;

interface Question {
  readonly question: CopyKey;
  readonly answer: CopyKey;
}

export interface Topic {
  readonly title: CopyKey;
  readonly text: CopyKey;
  readonly icon: IconName;
  readonly tint: BrandTint;
  readonly questions: readonly Question[];
}

/**
 * `numbered(4, 5)` gives faqQ4 with faqA4 and faqQ5 with faqA5: a question and its answer share a
 * number.
 */
const numbered = (...numbers: Number[]): Question[] =>
  numbers.map((number) => ({ question: `faqQ${number}`, answer: `faqA${number}` }));

export const TOPICS: readonly Topic[] = [
  {
    title: 'faqTopicBuying',
    text: 'faqTileBuying',
    icon: 'car',
    tint: 'gold',
    questions: numbered(1, 2, 3),
  },
  {
    title: 'faqTopicPayments',
    text: 'faqTilePayments',
    icon: 'credit-card',
    tint: 'red',
    questions: numbered(4, 5),
  },
  {
    title: 'faqTopicPolicies',
    text: 'faqTilePolicies',
    icon: 'file-text',
    tint: 'blue',
    questions: numbered(6, 7),
  },
  {
    title: 'faqTopicClaims',
    text: 'faqTileClaims',
    icon: 'shield-check',
    tint: 'green',
    questions: numbered(8, 9, 10),
  },
  {
    title: 'faqTopicAccount',
    text: 'faqTileAccount',
    icon: 'user',
    tint: 'blue',
    questions: numbered(11, 12),
  },
];

/** The topics with the questions that hold every word searched for, in the question or its answer. */
export function foundTopics(search: string, chosen: CopyKey | null, t: (key: CopyKey) => string): Topic[] {
  // A null topic searches them all. Each topic is copied with its own filtered list, so `TOPICS`
  // stays as it is; topics left without a question drop out, and no match gives an empty array.
  return TOPICS.filter(({ title }) => !chosen || title === chosen)
    .map((topic) => ({
      ...topic,
      questions: topic.questions.filter(({ question, answer }) =>
        matchesQuery(search, t(question), t(answer)),
      ),
    }))
    .filter(({ questions }) => questions.length > 0);
}
