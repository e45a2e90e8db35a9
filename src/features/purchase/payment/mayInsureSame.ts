import { insuredIn } from '@/core/domain/insuredPerson';
import { proposalLineCode } from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { bare } from '@/core/domain/text';
import { plateIn, riskFactsLabel } from '../insuredObject';

const factsOf = ({ offer }: ProposalRecord) => offer?.quote?.risk_facts;
const nameOf = ({ vehicle_label, risk_summary }: ProposalRecord) => vehicle_label || risk_summary;

const day = (time?: string | null) => time?.slice(0, 10) ?? '';

/** Not where one only says more than the other. */
function differ(one: unknown, other: unknown): boolean {
  const [name, otherName] = [bare(one), bare(other)];
  return !name.includes(otherName) && !otherName.includes(name);
}

/** A plate tells a car from all others. */
function isOtherThing(one: ProposalRecord, other: ProposalRecord): boolean {
  const [plate, otherPlate] = [plateIn(factsOf(one)), plateIn(factsOf(other))];
  if (plate && otherPlate) return bare(plate) !== bare(otherPlate);
  const [thing, otherThing] = [riskFactsLabel(factsOf(one)), riskFactsLabel(factsOf(other))];
  return thing && otherThing ? differ(thing, otherThing) : differ(nameOf(one), nameOf(other));
}

/** A name may be written in another way, or a date of birth mistyped: only both together tell people apart. */
function isOtherPerson(one: ProposalRecord, other: ProposalRecord): boolean {
  const [facts, otherFacts] = [factsOf(one), factsOf(other)];
  if (!facts?.insured_person || !otherFacts?.insured_person) return false;
  const [person, otherPerson] = [insuredIn(facts), insuredIn(otherFacts)];
  if (person.mode === 'self' || otherPerson.mode === 'self') return person.mode !== otherPerson.mode;
  const isSameBirth = person.date_of_birth !== '' && person.date_of_birth === otherPerson.date_of_birth;
  return !isSameBirth && differ(person.full_name, otherPerson.full_name);
}

/** One year ends on the day on which the next begins. */
function isOver({ terms_snapshot: one }: ProposalRecord, { terms_snapshot: other }: ProposalRecord): boolean {
  const [from, to] = [day(one?.coverage_starts_at), day(one?.coverage_ends_at)];
  const next = day(other?.coverage_starts_at);
  return from !== '' && to !== '' && from < next && to <= next;
}

/** Whether two applications insure the same thing and the same person at a time, or cannot be told apart. */
export function mayInsureSame(one: ProposalRecord, other: ProposalRecord): boolean {
  const [line, otherLine] = [statusCode(proposalLineCode(one)), statusCode(proposalLineCode(other))];
  const isOtherLine = line && otherLine && line !== otherLine;
  const isOtherTime = isOver(one, other) || isOver(other, one);
  return !isOtherLine && !isOtherTime && !isOtherThing(one, other) && !isOtherPerson(one, other);
}
