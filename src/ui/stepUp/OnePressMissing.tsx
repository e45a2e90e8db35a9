import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '../brand/Banner';
import { SpokenView } from '../kit/SpokenView';

/** Stands at the button of an action that a code was given for: the code alone has sent nothing. */
export function OnePressMissing() {
  const { t } = useTranslation();
  return (
    <SpokenView role="alert">
      <Banner icon="shield-check" title={t('suOnePressMissing')} />
    </SpokenView>
  );
}
