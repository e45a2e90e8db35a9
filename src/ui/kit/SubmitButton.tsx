import { type ComponentProps, useContext } from 'react';
import { Button } from './Button';
import { FaultsContext } from './faults';

/** The button that ends a form. While something is wrong with it, every press leads to the first red text. */
export function SubmitButton({ onPress, ...button }: ComponentProps<typeof Button>) {
  const faults = useContext(FaultsContext);
  return (
    <Button
      {...button}
      onPress={() => {
        onPress?.();
        faults?.show();
      }}
    />
  );
}
