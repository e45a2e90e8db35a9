import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '../brand/Banner';

/** Stands at the button of an action that a code was given for: the code alone has sent nothing. */
export function OnePressMissing() {
  const { t } = useTranslation();
  return (
    <View role="alert">
      <Banner icon="shield-check" title={t('suOnePressMissing')} />
    </View>
  );
}
