/*
 * Draws each button variant in the same four situations, normal, small, loading and disabled, so
 * that variants can be compared row by row.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Sample, Samples } from '../Samples';

/**
 * Without "as const" the entries would widen to plain strings and lose the literal names as their
 * type.
 */
const variants = ['primary', 'secondary', 'tertiary', 'gold', 'danger', 'brand', 'brandOutline'] as const;

/**
 * The long label stands apart and passes no variant, so it shows the button's default.
 */
export function Buttons() {
  const { t } = useTranslation();
  return (
    <Samples title="Buttons">
      {variants.map((variant) => (
        <Sample key={variant} name={variant}>
          <Button variant={variant} label={t('claimSubmitClaim')} icon="arrow-right" />
          <Button variant={variant} label={t('payRefresh')} icon="refresh-cw" size="small" />
          <Button variant={variant} label={t('signingIn')} loading />
          <Button variant={variant} label={t('kycResubmit')} disabled />
        </Sample>
      ))}
      <Sample name="long label">
        <Button label={t('claimsFileNewBody')} icon="file-plus" />
      </Sample>
    </Samples>
  );
}
