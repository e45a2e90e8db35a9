import { insuredIn } from '@/core/domain/insuredPerson';
import { proposalLineCode } from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { bare } from '@/core/domain/text';
import { plateIn, riskFactsLabel } from '../insuredObject';

const factsOf = ({ offer }: ProposalRecord) => offer?.quote?.risk_facts;

/** Empty also for what people type who have none yet. */
function plateOf(proposal: ProposalRecord): string {
  const plate = bare(plateIn(factsOf(proposal)));
  return /\d/.test(plate) ? plate : '';
}

const wordsOf = ({ vehicle_label, risk_summary }: ProposalRecord) => vehicle_label || risk_summary;

/** A plate tells a car from all others, whoever is insured with it. The server may name it in its words only. */
export function isSamePlate(one: ProposalRecord, other: ProposalRecord): boolean {
  const plate = plateOf(one) || plateOf(other);
  const isNamed = (proposal: ProposalRecord) =>
    plateOf(proposal) ? plateOf(proposal) === plate : bare(wordsOf(proposal)).includes(plate);
  return plate !== '' && isNamed(one) && isNamed(other);
}

/** Not where one only says more than the other. */
const differ = (name: string, other: string) => !name.includes(other) && !other.includes(name);

/** By the answers, or by the server's words where one of them has none. */
function isOtherThing(one: ProposalRecord, other: ProposalRecord): boolean {
  const pair = [one, other];
  const answers = pair.map((proposal) => riskFactsLabel(factsOf(proposal)));
  const words = pair.map(wordsOf);
  // A plate that only one of them has tells nothing.
  const plate = plateOf(one) || plateOf(other);
  const [name = '', otherName = ''] = (answers.every(Boolean) ? answers : words).map((label) =>
    bare(label).replace(plate, ''),
  );
  return differ(name, otherName);
}

/** A name may be written in another way, or a date of birth mistyped: only both together tell people apart. */
function isOtherPerson(one: ProposalRecord, other: ProposalRecord): boolean {
  const [facts, otherFacts] = [factsOf(one), factsOf(other)];
  if (!facts?.insured_person || !otherFacts?.insured_person) return false;
  const [person, otherPerson] = [insuredIn(facts), insuredIn(otherFacts)];
  if (person.mode === 'self' || otherPerson.mode === 'self') return person.mode !== otherPerson.mode;
  const isSameBirth = person.date_of_birth !== '' && person.date_of_birth === otherPerson.date_of_birth;
  return !isSameBirth && differ(bare(person.full_name), bare(otherPerson.full_name));
}

/** The days of a trip are known before the server gives those of its cover. */
function periodOf(proposal: ProposalRecord): readonly [from: string, to: string] {
  const { terms_snapshot: terms } = proposal;
  const facts = factsOf(proposal);
  const day = (...times: unknown[]) => String(times.find(Boolean) ?? '').slice(0, 10);
  return [
    day(terms?.coverage_starts_at, facts?.departure_date),
    day(terms?.coverage_ends_at, facts?.return_date),
  ];
}

/** One year ends on the day on which the next begins. */
function isOver(one: ProposalRecord, other: ProposalRecord): boolean {
  const [[from, to], [next]] = [periodOf(one), periodOf(other)];
  return from !== '' && to !== '' && from < next && to <= next;
}

/** Whether two applications are for the same thing and the same person, or cannot be told apart. */
export function mayBeSameRisk(one: ProposalRecord, other: ProposalRecord): boolean {
  const [line, otherLine] = [statusCode(proposalLineCode(one)), statusCode(proposalLineCode(other))];
  if (line && otherLine && line !== otherLine) return false;
  if (plateOf(one) && plateOf(other)) return isSamePlate(one, other);
  return !isOtherThing(one, other) && !isOtherPerson(one, other);
}

/** Whether they also insure it at the same time. */
export const mayInsureSame = (one: ProposalRecord, other: ProposalRecord): boolean =>
  !isOver(one, other) && !isOver(other, one) && mayBeSameRisk(one, other);
