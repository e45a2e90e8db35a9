/*
 * Checks which fields of a statement's record `auditRows` lets through, and how it labels and
 * formats them.
 */
import { translateDynamic } from '@/i18n/translate';
import { auditRows } from './auditRows';

test('a statement’s record shows who approved it, and nothing that the server keeps for itself', () => {
  // Besides the three expected fields, this holds one already shown, three with internal names and
  // a list, which is no plain value.
  const record = {
    id: 's1',
    statement_number: 'REL-1',
    approved_by: 'Brigitte',
    approved_at: '2026-11-05',
    adjustment_minor: 150_000,
    broker_partner_id: 'b',
    rule_version: 3,
    lines: [],
  };
  const rows = auditRows(
    record,
    { id: 's1', statement_number: 'REL-1' },
    { td: (key, raw) => translateDynamic('en', key, raw), date: (day) => `on ${day}` },
  );
  // Whitespace is evened out because formatted amounts may contain no-break spaces. 150,000 in
  // minor units reads as 1,500.
  expect(rows.map(([label, value]) => `${label}: ${String(value).replace(/\s/g, ' ')}`)).toEqual([
    'Approved by: Brigitte',
    'Approved at: on 2026-11-05',
    'Adjustment minor: 1 500 FCFA',
  ]);
});
