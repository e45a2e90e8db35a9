/*
 * Checks the words in a policy's header and the request that fetches the official ones. The label
 * test passes its terms in directly; the request test puts a test server behind RegulatoryApi and
 * counts what was sent to it.
 */
import { RegulatoryApi } from '@/core/api/regulatory';
import { json, testServer } from '@/core/testServer';
import { policyHeaderLabels } from './headerLabels';

/**
 * The first POLICY entry wins and is trimmed, the blank INSURED label counts as missing, and
 * POLICYHOLDER is not there at all. "Cotisation" becomes "Cotisation totale".
 */
const terms = [
  { code: 'POLICY', label: ' Contrat ' },
  { code: 'POLICY', label: 'Police' },
  { code: 'INSURED', label: '  ' },
  { code: 'PREMIUM', label: 'Cotisation' },
];

test('French takes the official words, and its own where one is missing', () => {
  expect(policyHeaderLabels('fr', terms)).toEqual({
    policy: 'Contrat',
    policyholder: 'Souscripteur',
    insured: 'Assuré',
    totalPremium: 'Cotisation totale',
  });
  expect(policyHeaderLabels('fr', []).totalPremium).toBe('Prime totale');
  expect(policyHeaderLabels('en', terms).policy).toBe('Insurance policy');
});

describe('the official words', () => {
  const server = testServer();

  test('are asked for once, and again only after a failure', async () => {
    server.answer = () => json(null, 404);
    // Two calls at once share one request, and a 404 gives each an empty list.
    const failures = [RegulatoryApi.terms('fr'), RegulatoryApi.terms('fr')];
    expect(await Promise.all(failures)).toEqual([[], []]);
    expect(server.sent).toHaveLength(1);

    server.answer = () => json(terms);
    expect(await RegulatoryApi.terms('fr')).toEqual(terms);
    await RegulatoryApi.terms('fr');
    await RegulatoryApi.terms('fr', 'Vie & santé');
    // After the failure come two requests, not three: the repeated call reuses the first answer,
    // while a category is a request of its own.
    expect(server.sent.slice(1).map(({ address }) => address)).toEqual([
      '/public/regulatory/terms?regime=CIMA&locale=fr',
      '/public/regulatory/terms?regime=CIMA&locale=fr&category=Vie%20%26%20sant%C3%A9',
    ]);
    expect(server.sent[1]?.headers.has('authorization')).toBe(false);
  });
});
