import { act, renderHook } from '@testing-library/react-native';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useSession } from '@/core/session';
import { testServer } from '@/core/testServer';
import type { RiskSchema } from '@/forms/riskSchema';
import { useRiskForm } from './useRiskForm';

const server = testServer();

const step = (key: string) => ({ key, title: key, fields: [{ key, label: key, type: 'text' as const }] });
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
