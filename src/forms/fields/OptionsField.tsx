import { fieldLabel } from '@/forms/contractField';
import { useTranslation } from '@/i18n/useTranslation';
import { OptionGroup } from './OptionGroup';
import type { QuestionProps } from './questionProps';
import { SelectField } from './SelectField';

/** So few choices are shown at once, without a sheet. */
const FEW = { from: 2, to: 4 };

/** One of the choices that the question brings along. */
export function OptionsField({ field, ...common }: QuestionProps) {
  const { language } = useTranslation();
  const options = (field.options ?? []).map((option) => ({
    value: option.value,
    label: fieldLabel(option, language),
  }));
  return options.length >= FEW.from && options.length <= FEW.to ? (
    <OptionGroup {...common} options={options} hint={field.help} />
  ) : (
    <SelectField {...common} options={options} hint={field.help} placeholder={field.placeholder} />
  );
}
