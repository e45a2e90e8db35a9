/*
 * Gathers the user's personal details on one page: contact data, the profile form, the time zone,
 * and links to further pages. The screen holds no form state of its own; it creates the contact
 * state, passes it to the parts that need it, and adds two more links for customers.
 */
import { router } from 'expo-router';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { ContactDetails } from '@/features/account/profile/ContactDetails';
import { CustomerProfileForm } from '@/features/account/profile/CustomerProfileForm';
import { useContactDetails } from '@/features/account/profile/useContactDetails';
import { TimezonePicker } from '@/features/account/settings/TimezonePicker';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Profile() {
  const { t } = useTranslation();
  // Called once here and passed to both ContactDetails and CustomerProfileForm, so the two work on
  // the same contact state. Calling the hook in each of them would give them separate ones.
  const contact = useContactDetails();
  // The role is that of the active workspace, so the two customer links can come and go when the
  // workspace changes. Without an active workspace the role code passed on is undefined.
  const isCustomer = useSession((state) => roleToPortal(state.activeWorkspace?.role_code) === 'customer');

  return (
    <Screen>
      <BrandHeader title={t('personalDetailsTitle')} subtitle={t('personalDetailsSubtitle')} right={null} />
      <ContactDetails contact={contact} />
      <Text color={colors.neutral700}>{t('profileServerNote')}</Text>
      <CustomerProfileForm contact={contact} />
      <Banner icon="info" body={t('personalReverifyNote')} />
      <TimezonePicker />
      <Banner
        icon="shield-check"
        title={t('identityVerification')}
        onPress={() => router.push('/onboarding/kyc')}
      />
      {isCustomer && (
        <>
          <Banner
            icon="users"
            title={t('benPageTitle')}
            body={t('benPageLinkBody')}
            onPress={() => router.push('/account/beneficiaries')}
          />
          <Banner
            icon="wallet"
            title={t('payMethodsTitle')}
            body={t('payMethodsLinkBody')}
            onPress={() => router.push('/account/payment-methods')}
          />
        </>
      )}
    </Screen>
  );
}
