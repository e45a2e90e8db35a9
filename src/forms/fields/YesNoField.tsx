/*
 * Asks a question with two answers side by side, whose values are the texts "true" and "false" and
 * not booleans, as onChange takes a string.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { OptionGroup } from './OptionGroup';

interface Props {
  label: string;
  /** "true" or "false"; anything else is no answer yet. */
  value?: string;
  onChange: (value: string) => void;
  error?: string;
}

export function YesNoField(props: Props) {
  const { t } = useTranslation();
  const options = [
    { value: 'true', label: t('yes') },
    { value: 'false', label: t('no') },
  ];
  return <OptionGroup {...props} options={options} sideBySide />;
}
