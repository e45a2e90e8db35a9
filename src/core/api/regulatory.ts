import { rows } from '../page';
import { api } from '../request';
import { path } from './calls';

/** A notion of insurance law by its official name. */
export interface RegulatoryTerm {
  code?: string | null;
  label?: string | null;
}

const answers = new Map<string, Promise<RegulatoryTerm[]>>();

/** The words of insurance law, the same for everybody. */
export const RegulatoryApi = {
  /** Asked once for the app's run. A failure gives no terms, and the next call asks again. */
  terms(locale: string, category = ''): Promise<RegulatoryTerm[]> {
    const key = `${locale}:${category}`;
    const held = answers.get(key);
    if (held) return held;

    const address = path`/public/regulatory/terms?regime=CIMA&locale=${locale}`;
    const answer = api(category ? address + path`&category=${category}` : address, { anonymous: true })
      .then((terms) => rows<RegulatoryTerm>(terms))
      .catch(() => {
        answers.delete(key);
        return [];
      });
    answers.set(key, answer);
    return answer;
  },
};
