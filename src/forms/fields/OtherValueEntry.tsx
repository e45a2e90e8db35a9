import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { TextField } from '@/ui/kit/TextField';

interface Props {
  value: string;
  onChange: (text: string) => void;
  onUse: (text: string) => void;
  onBack: () => void;
  /** Given while a typed value is one of several choices. */
  onRemove?: () => void;
}

/** Takes the value that a list lacks, so that nobody is stopped by a gap in our lists. */
export function OtherValueEntry({ value, onChange, onUse, onBack, onRemove }: Props) {
  const { t } = useTranslation();
  const text = value.trim();
  return (
    <>
      <TextField
        label={t('mdOtherHint')}
        aria-label={t('mdOtherPlaceholder')}
        placeholder={t('mdOtherPlaceholder')}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={() => text && onUse(text)}
        maxLength={200}
        autoFocus
      />
      <Button label={t('mdUseThisValue')} disabled={!text} onPress={() => onUse(text)} />
      {onRemove && <Button variant="secondary" icon="trash-2" label={t('mdRemove')} onPress={onRemove} />}
      <Button variant="tertiary" label={t('mdBackToList')} onPress={onBack} />
    </>
  );
}
