/*
 * Drives the app's own API classes, store and renewal functions against the sandbox, so both sides
 * must agree on paths, bodies and statuses. Fetch is replaced by the sandbox, and the token from
 * signing in is put in the app's vault as if the app had signed in itself. The tests cover a whole
 * purchase, changes to existing contracts, and a renewal that must be charged once even after a
 * restart.
 */
import { InsuranceApi } from '@/core/api/insurance';
import { BeneficiaryApi, PolicyApi, PolicyServicesApi } from '@/core/api/policies';
import { DisclosureApi, ProposalLifecycleApi, ProposalsApi } from '@/core/api/proposals';
import { QuotesApi } from '@/core/api/quotes';
import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { WalletApi } from '@/core/api/wallet';
import { beneficiaryPayload } from '@/core/domain/beneficiaries';
import { listOf } from '@/core/domain/json';
import { environmentConfig } from '@/core/environment';
import { useInsurance } from '@/core/purchase/useInsurance';
import { TokenVault } from '@/core/vault';
import { payRenewal } from '@/features/purchase/renewal/payRenewal';
import { priceRenewal } from '@/features/purchase/renewal/priceRenewal';
import { memoryPhone } from '@/platform/memoryPhone';
import { API_BASE } from '../box';
import { signedIn } from '../signedIn';

/**
 * Reads the state anew at each use; a snapshot kept across an action would show old values.
 */
const store = () => useInsurance.getState();

/** The app's own requests reach the sandbox, which refuses whatever a server would refuse. */
async function connect(phone: string) {
  const { sandbox, ask, wait, token } = await signedIn(phone);
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((url, init) => sandbox.fetch(new Request(String(url), init)));
  // The app takes its token from the vault, while signedIn holds the current one, so it has to be
  // copied over.
  const sync = async () => {
    await TokenVault.save(token(), 'unused');
    await TokenVault.setTenant('tenant-market');
  };
  await sync();
  return {
    ask,
    // Copies the token again after time has passed, so that the app does not go on with one from
    // before the wait.
    wait: async (ms: number) => {
      await wait(ms);
      await sync();
    },
  };
}

// Storage and store outlive a test, so both are emptied first. The replaced address and the fetch
// spy are undone by restoreAllMocks.
beforeEach(() => {
  memoryPhone.reset();
  store().clear();
  jest.replaceProperty(environmentConfig as { apiBaseUrl: string }, 'apiBaseUrl', API_BASE);
});
afterEach(() => jest.restoreAllMocks());

test('the app buys a motor policy, from the risk to the certificate', async () => {
  const { wait } = await connect('+237677100002');
  store().setProduct('motor');
  // The value is in minor units: at 100 to the franc, 400,000,000 is a vehicle worth 4,000,000
  // FCFA.
  store().setRiskFacts({ make: 'TOYOTA', model: 'YARIS', fiscal_power: 7, vehicle_value_minor: 400_000_000 });
  const { quote, offers } = await store().submitQuote('customer-paul', { latitude: 4.05, longitude: 9.7 });
  expect((await QuoteWorkflowApi.compare(quote.id)).offers).toHaveLength(offers.length);

  const { id } = (await store().selectOffer(offers[0] as (typeof offers)[0])) ?? { id: '' };
  const { questions } = await DisclosureApi.session(id);
  // Answers every question with false, keyed by question id, whatever questions the product asks.
  await DisclosureApi.saveAnswers(id, Object.fromEntries(listOf(questions).map((each) => [each.id, false])));
  expect(await DisclosureApi.submit(id)).toMatchObject({ status: 'DOCUMENTS_PENDING' });
  const { required_documents } = await ProposalLifecycleApi.checklist(id);
  for (const { code } of listOf(required_documents)) {
    const file = { requirement_code: String(code), mime_type: 'image/png', file_base64: 'AAAA' };
    // The status is asked before each upload, because the proposal may leave DOCUMENTS_PENDING
    // before the list is through; the remaining papers are then skipped.
    if ((await InsuranceApi.proposal(id)).status === 'DOCUMENTS_PENDING')
      await ProposalsApi.uploadDocument(id, file);
  }
  await wait(20_000);
  await DisclosureApi.acceptTerms(id, true);

  await store().loadProposal(id);
  expect(await store().requestPayment('orange_money', '+237699000001')).toMatchObject({
    status: 'PENDING_CUSTOMER',
  });
  // Payment and policy come one after the other: the first eight seconds settle the payment with
  // issuance still pending, the next eight bring the policy.
  await wait(8_000);
  expect(await store().refreshPayment()).toMatchObject({ status: 'SUCCEEDED' });
  expect(await store().refreshPurchase()).toMatchObject({ status: 'ISSUANCE_PENDING' });
  await wait(8_000);
  const purchase = await store().refreshPurchase();
  const policyId = purchase?.policy?.id ?? '';
  // This customer starts without policies, so the wallet must hold exactly the new one.
  expect((await WalletApi.all()).map((policy) => policy.id)).toEqual([policyId]);
  expect((await PolicyApi.certificate(policyId)).serial_number).toMatch(/^ATT-/);
});

test('the app changes what a customer already has', async () => {
  await connect('+237677100001');
  // Shares come as typed, with a decimal comma; 33,5 and 66,5 must be read as numbers that add up
  // to 100.
  const beneficiaries = beneficiaryPayload([
    { designation: 'PRIMARY', full_name: 'Jean Bassa', allocation_pct: '33,5' },
    { designation: 'PRIMARY', full_name: 'Léa Bassa', allocation_pct: '66,5' },
  ]);
  await BeneficiaryApi.replace('policy-future', { beneficiaries, reason: 'Naissance' });
  expect(await BeneficiaryApi.list('policy-future')).toHaveLength(2);

  const { quote, offers } = await PolicyApi.renewalQuote('policy-villa');
  expect(offers.some((offer) => offer.no_claim_bonus)).toBe(true);
  expect(await QuoteWorkflowApi.decline(quote.id, 'OTHER')).toMatchObject({ status: 'DECLINED' });
  await QuotesApi.discard('quote-yaris');
  await ProposalLifecycleApi.withdraw('proposal-prado');

  const request = { policy_id: 'policy-corolla', type: 'ADDRESS_CHANGE', reason: 'Déménagement à Kribi' };
  const { id } = await PolicyServicesApi.create(request);
  // Creating the request already left one entry in the timeline; the message is the second.
  expect((await PolicyServicesApi.addMessage(id, 'Dès lundi')).timeline).toHaveLength(2);
});

test('a renewal is charged once, also when it is asked for again after a restart', async () => {
  const { wait, ask } = await connect('+237677100001');
  // Stands for one press of the pay button: it prices the renewal again each time and pays the
  // first offer.
  const press = async () => {
    const result = await priceRenewal(await InsuranceApi.policy('policy-villa'));
    const offer = result.offers[0] as (typeof result.offers)[0];
    return payRenewal({ result, offer, provider: 'mtn_momo', phone: '+237677100001' });
  };
  const charges = async () => (await ask('GET', '/mobile/payments')).meta?.total ?? 0;
  const before = await charges();

  const first = await press();
  expect(first?.screen).toBe('/payment');
  // Empties the store as a restart would, but not the phone's storage. The next press must still
  // find the same proposal.
  store().clear();
  expect(await press()).toMatchObject({ ...first });
  expect(await store().followMoney()).toMatchObject({ stage: 'paying' });
  await wait(8_000);
  expect(await press()).toMatchObject({ ...first, screen: '/confirmation' });
  // Three presses so far, one charge.
  expect(await charges()).toBe(before + 1);

  await wait(8_000);
  // Once the renewal is through, another press is a new purchase with its own proposal.
  expect((await press())?.proposalId).not.toBe(first?.proposalId);
});
