import { act, renderHook } from '@testing-library/react-native';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useSession } from '@/core/session';
import { testServer } from '@/core/testServer';
import type { RiskSchema } from '@/forms/riskSchema';
import { useRiskForm } from './useRiskForm';

const server = testServer();

const question = (key: string) => ({ key, label: key, type: 'text' as const });
const step = (key: string) => ({ key, title: key, fields: [question(key)] });
const schema: RiskSchema = { line_code: 'MOTOR', source: 'server', steps: [step('year'), step('zone')] };

test('leads back to the question whose answer the insurers refuse, until it is answered anew', async () => {
  const refusal = { code: 'VALIDATION_FAILED', meta: { fields: { 'risk_facts.year': ['Too old.'] } } };
  server.answer = () => new Response(JSON.stringify({ errors: [refusal] }), { status: 422 });
  useSession.setState({ activeWorkspace: { customer_id: 'c1' } as never });
  useInsurance.getState().setProduct('motor');
  const { result } = renderHook(() => useRiskForm(schema, []));
  const next = () => act(async () => void (await result.current.next()));

  await next();
  act(() => result.current.answer('year', '1970'));
  await next();
  await next();
  expect(result.current).toMatchObject({ step: 1, errors: { year: 'Too old.' } });
  act(() => result.current.answer('year', '2001'));
  expect(result.current.errors).toEqual({});
});

test('a quote that went out for another car than its saved one lets go of that', () => {
  const saved = { id: 'a1', registration_number: 'LT 482 CE', make: 'Toyota', model: 'Corolla' };
  const step = { key: 'car', title: 'car', fields: ['registration_number', 'make', 'model'].map(question) };
  const car: RiskSchema = { line_code: 'MOTOR', source: 'server', steps: [step] };
  const linked = (riskFacts: object) => {
    useInsurance.getState().setProduct('motor');
    useInsurance.setState({ riskAssetId: 'a1', riskFacts: { ...riskFacts } });
    return renderHook(() => useRiskForm(car, [saved])).result.current.assetId;
  };
  expect(linked({ registration_number: 'LT482CE', make: 'Toyota' })).toBe('a1');
  expect(linked({ registration_number: 'LT 123 AB', make: 'Toyota', model: 'Yaris' })).toBeNull();
});
