/*
 * Holds the profile menu as plain data: titled groups of links, each with a copy key, an icon and
 * a route. Nothing is translated or opened here, so adding or moving an entry means editing the
 * list alone.
 */
import type { Href } from 'expo-router';
import type { BrandTint } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import type { IconName } from '@/ui/kit/iconPaths';

/**
 * A link carries no tint, because the tint follows from its place in the group. Down a group of
 * six they run blue, gold, red, green, blue, gold, so moving a link can change its colour.
 */
interface ProfileLink {
  /**
   * A key and not the words, so the list can be built once at load and still follow a change of
   * language.
   */
  label: CopyKey;
  /**
   * Not unique: "bell" stands for both the notification centre and the notification settings.
   */
  icon: IconName;
  /**
   * Where expo-router's typed routes are turned on, a path without a screen fails to compile.
   */
  to: Href;
}

/** One after the other down a group, then from the first again. */
export const LINK_TINTS: readonly BrandTint[] = ['blue', 'gold', 'red', 'green'];

const link = (label: CopyKey, icon: IconName, to: Href): ProfileLink => ({ label, icon, to });

/** Every screen of the customer's account, from the profile tab. */
export const PROFILE_GROUPS: readonly { title: CopyKey; links: readonly ProfileLink[] }[] = [
  {
    title: 'profileGroupYou',
    links: [
      link('personalInformation', 'user', '/account/profile'),
      link('identityVerification', 'id-card', '/onboarding/kyc'),
      link('myAssets', 'car', '/assets'),
      link('beneficiaries', 'users', '/account/beneficiaries'),
      link('profilePaymentMethods', 'credit-card', '/account/payment-methods'),
      link('searchTitle', 'search', '/search'),
    ],
  },
  {
    title: 'profileGroupInsurance',
    links: [
      link('savedQuotes', 'bookmark', '/quotes'),
      link('policyWallet', 'wallet', '/wallet'),
      link('paymentsReceipts', 'receipt-text', '/payments'),
      link('policyServiceRequests', 'file-text', '/services'),
      link('insuranceCompanies', 'building', '/institutions/insurers'),
    ],
  },
  {
    title: 'profileGroupHelp',
    links: [
      link('notificationCentre', 'bell', '/notifications'),
      link('faqTitle', 'circle-question-mark', '/support/faq'),
      link('helpComplaints', 'life-buoy', '/support'),
    ],
  },
  {
    title: 'profileGroupSettings',
    links: [
      link('securityDevices', 'shield-check', '/account/security'),
      link('privacyConsent', 'lock', '/account/privacy'),
      link('notificationSettings', 'bell', '/account/notifications'),
      link('language', 'languages', '/account/language'),
      link('syncCentre', 'refresh-cw', '/sync'),
      link('dataUsage', 'cloud-upload', '/account/data-usage'),
      link('serviceStatus', 'activity', '/system/status'),
      link('devThis', 'smartphone', '/security/device-status'),
    ],
  },
];
