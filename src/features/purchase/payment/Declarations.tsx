/*
 * Shows the two consents that stand before a payment, one on the person's details and one on the
 * terms. Ticks and errors live in the form passed in, so a tap goes to its toggle and comes back
 * as new props.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Card } from '@/ui/kit/Card';
import { ConsentRow } from '@/ui/kit/ConsentRow';
import { TermsLinks } from './TermsLinks';
import type { PayForm } from './usePayForm';

interface Props {
  /**
   * Owned by the caller, which can therefore check the same ticks when the person pays.
   */
  form: PayForm;
  /** What the person says of themselves and of what they buy. */
  details: string;
  /**
   * Locks both rows at once.
   */
  disabled: boolean;
}

/** What somebody agrees to before they pay. */
export function Declarations({ form: { agreed, toggle, errors }, details, disabled }: Props) {
  const { t } = useTranslation();
  return (
    <Card>
      <SectionHeading title={t('rrConsentTitle')} />
      <ConsentRow
        checked={agreed.details}
        disabled={disabled}
        label={details}
        error={errors.details}
        onPress={() => toggle('details')}
      />
      <ConsentRow
        checked={agreed.terms}
        disabled={disabled}
        label={t('rrConsentTerms')}
        error={errors.terms}
        trailing={<TermsLinks />}
        onPress={() => toggle('terms')}
      />
    </Card>
  );
}
