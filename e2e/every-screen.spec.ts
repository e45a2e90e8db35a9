/*
 * Walks through the app as different kinds of visitor, in each language, and gathers what is wrong
 * with a screen into a list that has to be empty. VISITS says who signs in and which addresses
 * follow, RECORDS finds or makes the records that some addresses need, `show` changes the screen
 * and `inspect` judges it. The judgements are soft, so one bad screen does not end the walk. The
 * welcome slides have a test of their own, and the last test holds VISITS against ROUTE_GROUPS, so
 * a new route without a visit fails.
 */
import type { Page } from '@playwright/test';
import type { en } from '../src/i18n/en';
import { ROUTE_GROUPS } from '../src/runtime/routeGroups';
import { type Account, type App, expect, test } from './app';
import { barriers, cutOff, enlarge, misfits } from './looks';
import { LANGUAGES } from './words';

type Words = (typeof LANGUAGES)[number][1];

/** An address, and where need be the button on it that leads to a screen which needs what was pressed. */
type Stop = string | readonly [address: string, button: keyof typeof en, next: string];

/**
 * If `home` is given, the walk first checks that the app arrived there and inspects it. The
 * screens follow in their order within one session, so what one visit changes is still there for
 * the next.
 */
interface Visit {
  readonly who: Account | 'nobody';
  /** Where the app starts. */
  readonly home?: string;
  readonly screens: readonly Stop[];
}

/** Records that have to be made or looked up first; the id takes the place of "{id}" in the address. */
const RECORDS: Readonly<Record<string, (app: App) => Promise<unknown>>> = {
  '/account/device/{id}': (app) => app.call('GET', '/api/v1/mobile/account/devices'),
  '/account/login-activity/{id}': (app) => app.call('GET', '/api/v1/me/security/login-activity'),
  '/support/{id}': (app) =>
    app.call('POST', '/api/v1/mobile/support/cases', {
      subject: 'My pink card',
      description: 'When does it come?',
      category: 'DELIVERY',
    }),
  '/agent/sales/{id}': (app) =>
    app.call('POST', '/api/v1/mobile/agent/sales', {
      customer_id: 'customer-moussa',
      product: 'Travel',
      payment_phone_e164: '+237677100200',
    }),
  '/carrier/bordereaux/{id}': (app) => app.call('GET', '/api/v1/mobile/carrier/bordereaux'),
  '/carrier/settlement/{id}': (app) => app.call('GET', '/api/v1/mobile/carrier/settlements'),
};

/** What a screen says that has nothing to show. */
const NOTHING = [
  'dtMissingTitle',
  'pdNotFound',
  'devDetailMissing',
  'laDetailMissing',
  'ernNotFound',
  'emptyDefaultTitle',
  'qtProposalMissing',
  'renewMissing',
  'rrNoOffer',
  'nfTitle',
] as const satisfies readonly (keyof typeof en)[];
/** One has nothing to show, and one announces good news. */
const MEANT = ['/nowhere', '/verify/ATT-2026-00012'];

/**
 * The keys become part of the test titles. An address with "{id}" has to be written exactly as its
 * key in RECORDS, because it is looked up before the id is filled in. Queries are written in their
 * encoded form, since the browser's address is compared with the whole text.
 */
const VISITS: Readonly<Record<string, Visit>> = {
  'a visitor': {
    who: 'nobody',
    screens: [
      '/',
      '/welcome',
      '/sign-in',
      '/sign-up',
      '/forgot-password',
      '/verify-code',
      '/invitation?token=abc',
      '/session-expired',
      '/terms',
      '/verify',
      '/verify/scan',
      '/verify/ATT-2026-00012',
      '/institutions/insurers',
      '/institutions/insurer/insurer-sahel',
      '/institutions/brokers',
      '/institutions/broker/broker-1',
      '/nowhere',
    ],
  },
  'a customer who buys': {
    who: 'aminata',
    home: '/',
    screens: [
      '/explore',
      '/compare',
      '/policies',
      '/claims',
      '/profile',
      '/search',
      '/notifications',
      '/notifications/notification-seed-1',
      '/quote/product',
      ['/quote/product/motor', 'searchGetQuote', '/quote/risk?product=motor'],
      '/quotes',
      ['/quotes/quote-yaris', 'qwResume', '/quote/offers'],
      '/quote/compare?ids=offer-yaris%2Coffer-yaris-2%2Coffer-yaris-3',
      '/quote-comparison/quote-yaris',
      '/quote/referral?proposalId=proposal-starlet',
      '/proposals',
      '/proposals/proposal-vitz',
      '/proposals/proposal-starlet/information',
      '/quote/questions?proposalId=proposal-prado',
      '/quote/terms?proposalId=proposal-warehouse',
      '/checkout?proposalId=proposal-warehouse',
      '/quote/disclosure',
      '/payment?proposalId=proposal-accident',
      '/confirmation?proposalId=proposal-corolla',
      '/payments',
      '/payments/payment-corolla',
      '/payments/payment-corolla/receipt',
      '/payments/payment-corolla/refund',
    ],
  },
  'a customer with cover': {
    who: 'aminata',
    screens: [
      '/wallet',
      '/wallet/policy/policy-corolla',
      '/policy/policy-corolla',
      '/policy/policy-corolla/documents',
      '/policy/policy-corolla/service',
      '/documents/certificate-policy-corolla',
      '/documents/view?source=url%3Ahttps%3A%2F%2Fapi.velmora.test%2Fapi%2Fv1%2Ffiles%2FReceipt.png&title=Receipt',
      '/policy/policy-villa/renew',
      '/policy/policy-villa/renewal-quote',
      ['/policy/policy-villa/renewal-offers', 'roSelect', '/policy/policy-villa/renewal-review'],
      '/services',
      '/services/service-rav4',
      '/services/new',
      '/delivery/delivery-rav4',
      '/delivery/delivery-rav4/address',
      '/delivery/delivery-rav4/confirm',
      '/assets',
      '/assets/new',
      '/account/beneficiaries',
      '/account/payment-methods',
      '/assets/5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a101',
      '/assets/5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a101/scan',
    ],
  },
  'a customer with claims': {
    who: 'aminata',
    screens: [
      '/claim/new',
      '/claim/new/incident?policyId=policy-corolla',
      '/claim/new/review?id=claim-scratch',
      '/claim/emergency',
      '/claim/claim-bumper',
      '/claim/claim-bumper/checklist',
      '/claim/claim-bumper/evidence',
      '/claim/claim-bumper/information',
      '/claim/claim-bumper/timeline',
      '/claim/claim-scratch/incident',
      '/claim/claim-bumper/parties',
      '/claim/claim-windscreen/inspection',
      '/claim/claim-radiator/repair',
      '/claim/claim-radiator/settlement',
      '/claim/claim-stove/settlement-payment',
      '/claim/claim-clinic/decision',
      '/claim/claim-clinic/appeal',
    ],
  },
  'somebody with two workspaces': {
    who: 'nadine',
    screens: ['/role', '/access-denied'],
  },
  'an account': {
    who: 'aminata',
    screens: [
      '/account/profile',
      '/account/security',
      '/account/devices',
      '/account/device/{id}',
      '/account/login-activity',
      '/account/login-activity/{id}',
      '/account/language',
      '/account/notifications',
      '/account/privacy',
      '/account/data-usage',
      '/onboarding/kyc',
      '/security/device-status',
      '/security/step-up?purpose=PAYMENT_REFUND_REQUEST',
      '/support',
      '/support/new',
      '/support/faq',
      '/support/{id}',
      '/sync',
      '/system/status',
    ],
  },
  'an agent': {
    who: 'agent',
    home: '/agent',
    screens: [
      '/agent/account',
      '/agent/catalogue',
      '/agent/claims',
      '/agent/claims/claim-bumper',
      '/agent/claims/new?policyId=policy-moussa-travel',
      '/agent/clients',
      '/agent/clients/customer-moussa',
      '/agent/clients/new',
      '/agent/commissions/commission-moussa-travel',
      '/agent/leads',
      '/agent/leads/lead-josiane',
      '/agent/leads/new',
      '/agent/notifications',
      '/agent/offline',
      '/agent/onboarding',
      '/agent/policies',
      '/agent/policies/policy-moussa-travel',
      '/agent/proposals',
      '/agent/quotes',
      '/agent/quotes/quote-yaris',
      '/agent/renewals',
      '/agent/sales/new',
      '/agent/sales/{id}',
      '/agent/wallet?f_period=any',
      '/agent/withdrawal',
      '/agent/withdrawals/withdrawal-1',
    ],
  },
  'a broker': {
    who: 'broker',
    home: '/broker',
    screens: [
      '/broker/account',
      '/broker/catalogue',
      '/broker/claims',
      '/broker/claims/claim-storm',
      '/broker/claims/new',
      '/broker/clients',
      '/broker/clients/customer-paul',
      '/broker/clients/new',
      '/broker/commissions',
      '/broker/commissions/commission-geneva',
      '/broker/compliance',
      '/broker/compliance/compliance-licence',
      '/broker/leads',
      '/broker/leads/lead-nathalie',
      '/broker/leads/new',
      '/broker/notifications',
      '/broker/policies',
      '/broker/policies/policy-irene-tabi-business',
      '/broker/production',
      '/broker/production/policy-irene-tabi-business',
      '/broker/proposals',
      '/broker/publications',
      '/broker/quotes',
      '/broker/quotes/quote-clinic',
      '/broker/receivables',
      '/broker/receivables/receivable-irene-tabi-business',
      '/broker/renewals',
      '/broker/renewals/policy-elodie-tabi-travel',
      '/broker/staff',
      '/broker/staff/member-clerk-0',
    ],
  },
  'an insurer': {
    who: 'carrier',
    home: '/carrier',
    screens: [
      '/carrier/account',
      '/carrier/bordereaux',
      '/carrier/bordereaux/{id}',
      '/carrier/claims',
      '/carrier/claims/claim-lock',
      '/carrier/issuance',
      '/carrier/issuance/issuance-57',
      '/carrier/notifications',
      '/carrier/partners',
      '/carrier/partners/tenant-broker',
      '/carrier/payments',
      '/carrier/payments/payment-flat',
      '/carrier/policies',
      '/carrier/policies/policy-flat',
      '/carrier/products',
      '/carrier/products/product-sahel-motor',
      '/carrier/proposals',
      '/carrier/proposals/proposal-cottage',
      '/carrier/quote-requests',
      '/carrier/quote-requests/request-brewery',
      '/carrier/referrals',
      '/carrier/referrals/referral-cottage',
      '/carrier/settlements',
      '/carrier/settlement/{id}',
    ],
  },
  'a finance officer': { who: 'finance', home: '/workspace/finance', screens: ['/carrier/payments'] },
  'the back office': {
    who: 'platform',
    home: '/workspace/platform_admin',
    screens: ['/workspace/platform_admin/module/accounts'],
  },
};

/** Whoever needs larger letters: `LETTERS=1.6 npm run e2e -- every-screen`. */
const LETTERS = Number(process.env.LETTERS) || 1;
/**
 * Without LETTERS, or with a value that is no number, the factor is 1 and the narrow phone is
 * used; 1.6 chooses the wider one.
 */
const SMALL_PHONE = LETTERS > 1 ? { width: 390, height: 844 } : { width: 320, height: 640 };

/** Opens a screen in place of the one before. */
async function show(page: Page, address: string) {
  // The event is sent again if the address has not changed within 2 seconds, for instance because
  // the app was not listening yet, and the attempts end after 15 seconds.
  await expect(async () => {
    await page.evaluate((detail) => dispatchEvent(new CustomEvent('sandbox:replace', { detail })), address);
    await expect(page).toHaveURL(address, { timeout: 2_000 });
  }).toPass({ timeout: 15_000 });
}

/** Waits until a screen has all that it shows, and looks at it. */
async function inspect(page: Page, address: string, words: Words) {
  // Both waits are needed: a page that has drawn nothing yet has no progress bar either. The texts
  // below are read at once, without waiting.
  await expect(page.getByRole('heading').first()).toBeVisible();
  await expect(page.getByRole('progressbar', { name: /^(Loading|Chargement)/ })).toHaveCount(0);
  const failures = await page.getByRole('alert').filter({ visible: true }).allInnerTexts();
  const said = await page.getByRole('main').filter({ visible: true }).allInnerTexts();
  // Finds the keys whose wording, in the language of this run, occurs anywhere in the visible main
  // area. This catches a screen that opened properly but did not find its record.
  const missing = NOTHING.map((key) => words[key]).filter((text) => said.some((all) => all.includes(text)));
  // For the addresses in MEANT, alerts and such wording are expected and left out; the checks of
  // the layout still apply to them.
  const faults = MEANT.includes(address) ? [] : [...failures, ...missing];
  if (LETTERS > 1) {
    // Letters that would break a word grow smaller, one step at each drawing.
    const faulty = async () => [...faults, ...(await misfits(page)), ...(await cutOff(page))];
    // Polling gives the letters up to 3 seconds to settle. Alerts and missing records were
    // gathered before and stay in the list, so they fail at the end of that time.
    await expect.soft.poll(faulty, { message: address, timeout: 3_000 }).toEqual([]);
    return;
  }
  const narrow = await misfits(page);
  // From this width on, things stand side by side, each with less room than before.
  await page.setViewportSize({ width: 360, height: 640 });
  // Gives the app 50 ms and then a drawing frame to react to the new width; measured at once, the
  // layout could still be the one for 320.
  await page.evaluate(() => new Promise((drawn) => setTimeout(() => requestAnimationFrame(drawn), 50)));
  const paired = await misfits(page);
  // Goes back to the small size before `barriers` runs in the next line, and so that the next
  // screen starts from it.
  await page.setViewportSize(SMALL_PHONE);
  expect.soft([...faults, ...(await barriers(page)), ...narrow, ...paired], address).toEqual([]);
}

for (const [language, words] of LANGUAGES) {
  for (const [visitor, { who, home, screens }] of Object.entries(VISITS)) {
    test(`whatever ${visitor} sees can be read and used on a small phone (${language})`, async ({
      app,
      page,
    }) => {
      test.setTimeout(240_000);
      await page.setViewportSize(SMALL_PHONE);
      if (LETTERS > 1) await enlarge(page, LETTERS);
      if (who === 'nobody') await app.start('/terms', { language });
      else await app.signIn(who, { language });
      if (home) {
        await expect(page).toHaveURL(home);
        await inspect(page, home, words);
      }
      for (const stop of screens) {
        // A plain address becomes a list of one, which leaves `button` and `next` undefined, and
        // the stop ends after its first inspection.
        const [pattern, button, next] = typeof stop === 'string' ? [stop] : stop;
        // The call may return a list or a single record. Wrapping and flattening treats both
        // alike: [[a, b]] becomes [a, b] and [a] stays as it is, so the first item is `a` either
        // way. An address without an entry in RECORDS gives undefined and is used unchanged. The
        // call is made when its stop is reached, with the visitor already signed in.
        const record = [await RECORDS[pattern]?.(app)].flat()[0] as { id: string } | undefined;
        const address = pattern.replace('{id}', record?.id ?? '');
        await show(page, address);
        await inspect(page, address, words);
        if (!button || !next) continue;
        // The second screen depends on what was pressed, so it is reached through the button
        // instead of by its address. Several rows can have the same button, and the first one will
        // do.
        await page.getByRole('button', { name: words[button], exact: true }).first().click();
        await expect(page).toHaveURL(next);
        await inspect(page, next, words);
      }
    });
  }
}

/**
 * One row for each slide, in the order of the slides: the number of a row also picks its heading.
 * `satisfies` turns a key that is not in the dictionary into a type error, while `as const` keeps
 * the exact keys for the lookup in `words`.
 */
const SLIDES = [
  [
    'welcome1Top',
    'welcome1Bottom',
    'welcome1Body',
    'welcomeLicensed',
    'welcomeSecurePayments',
    'welcomeVerifiedProducts',
  ],
  [
    'welcome2Top',
    'welcome2Bottom',
    'welcome2Body',
    'welcomeCompareCaption',
    'welcomeBuyCaption',
    'welcomeClaimCaption',
  ],
  [
    'welcome3Top',
    'welcome3Bottom',
    'welcome3Body',
    'audienceIndividualsCaption',
    'audienceBusinessesCaption',
    'audienceIntermediariesCaption',
    'audienceInsurersCaption',
  ],
] as const satisfies readonly (readonly (keyof typeof en)[])[];

for (const [language, words] of LANGUAGES) {
  test(`all that the welcome says is in sight on the commonest phones (${language})`, async ({
    app,
    page,
  }) => {
    await app.start('/welcome', { language });
    // Slides out of sight may be hidden from the accessibility tree. Counting them too keeps
    // heading 0 the first one after the slide has changed.
    const heading = (index: number) => page.getByRole('heading', { includeHidden: true }).nth(index);
    const heightOf = async (index: number) => (await heading(index).boundingBox())?.y;
    for (const [index, slide] of SLIDES.entries()) {
      if (index > 0) {
        // Measured before the press and again once the next heading has arrived. A slide that
        // leaves sideways keeps its height. Both measurements are made at 390 × 844, the last size
        // of the round before, so they can be compared.
        const before = await heightOf(index - 1);
        await page.getByRole('button', { name: words.next }).click();
        await expect(heading(index)).toBeInViewport({ ratio: 0.99 });
        expect(await heightOf(index - 1), 'the words pass without a jump').toBe(before);
      }
      for (const [width, height] of [
        [360, 640],
        [360, 720],
        [360, 800],
        [390, 844],
      ] as const) {
        await page.setViewportSize({ width, height });
        for (const key of slide)
          await expect
            .soft(page.getByText(words[key], { exact: true }), `${width} × ${height}`)
            .toBeInViewport({ ratio: 0.99 });
        expect.soft(await misfits(page), `${width} × ${height}`).toEqual([]);
      }
    }
  });
}

test('no screen is left out', () => {
  // Flattening a stop with a button also puts the key of the button and the next address into the
  // list. The key does no harm, because the pattern below wants a slash at the start.
  const seen = Object.values(VISITS).flatMap(({ home = '/', screens }) => [home, ...screens.flat()]);
  const unseen = Object.values(ROUTE_GROUPS)
    .flat()
    .filter((name) => {
      // Turns the name of a route into a pattern for its address. A name like
      // "(tabs)/policy/[id]/index" loses its group and its index and ends as "policy/[^/?]+",
      // while "(tabs)/index" ends empty and stands for "/". The not-found route is renamed first,
      // to the address that the visitor opens for it.
      const path = name
        .replace('+not-found', 'nowhere')
        .replace(/\(.*?\)\/?/g, '')
        .replace(/(^|\/)index$/, '')
        .replace(/\[.*?\]/g, '[^/?]+');
      // The address has to end after the path or go on with a query, so
      // "/policy/policy-corolla/documents" does not count as a visit to "policy/[id]". An unfilled
      // "{id}" fits the pattern like a real id.
      return !seen.some((address) => new RegExp(`^/${path}(\\?|$)`).test(address));
    });
  expect(unseen).toEqual([]);
});
