import { Chip } from './Chip';
import { ChipRow } from './ChipRow';
import { SpokenView } from './SpokenView';

interface Props<Value extends string> {
  /** Names the choice for screen readers; it is not drawn. */
  label: string;
  options: readonly { readonly value: Value; readonly label: string }[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
}

/** One choice out of a few short ones. */
export function ChoiceChips<Value extends string>({ label, options, value, onChange }: Props<Value>) {
  return (
    <SpokenView role="radiogroup" aria-label={label}>
      <ChipRow>
        {options.map((option) => (
          <Chip
            key={option.value}
            role="radio"
            label={option.label}
            selected={option.value === value}
            onPress={() => onChange(option.value)}
          />
        ))}
      </ChipRow>
    </SpokenView>
  );
}
