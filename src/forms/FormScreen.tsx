import type { ComponentProps, ReactNode } from 'react';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import type { IconName } from '@/ui/kit/iconPaths';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { OnePressMissing } from '@/ui/stepUp/OnePressMissing';
import { SchemaForm } from './SchemaForm';
import type { Fields } from './useFields';

interface Frame {
  title: string;
  subtitle?: string;
  /** Between the header and the fields, and after the button. */
  above?: ReactNode;
  below?: ReactNode;
  /** In place of the usual header. */
  header?: ReactNode;
}

interface OwnFields<Values extends object, Result> extends Frame {
  /** What `useFields` gives. */
  form: Fields<Values>;
  onSubmit: (values: Values) => Promise<Result>;
  /** After success, once the person is here. */
  after?: (result: Result) => unknown;
  submitLabel: string;
  submitIcon?: IconName;
  disabled?: boolean;
  /** What else the action needs: a question, a security code. */
  action?: Omit<NonNullable<Parameters<ReturnType<typeof useAction>['run']>[1]>, 'after'>;
  children: ReactNode;
}

/** A screen with a form of the app's own: errors at their fields, the first of them in sight. */
export function FormScreen<Values extends object, Result>({
  form,
  onSubmit,
  after,
  submitLabel,
  submitIcon,
  disabled,
  action,
  children,
  ...frame
}: OwnFields<Values, Result>) {
  const sending = useAction();
  const submit = () => {
    if (!form.isValid()) return;
    const send = () =>
      onSubmit(form.values).catch((error: unknown) => {
        form.refuse(error);
        throw error;
      });
    void sending.run(send, { ...action, after });
  };
  return (
    <FormFrame {...frame}>
      <Card>{children}</Card>
      <ActionError error={sending.error} />
      <SubmitButton
        label={submitLabel}
        icon={submitIcon}
        loading={sending.running}
        disabled={disabled}
        onPress={submit}
      />
      {sending.onePressMissing && (
        <InSight>
          <OnePressMissing />
        </InSight>
      )}
      {frame.below}
    </FormFrame>
  );
}

/** A screen with a form that the server describes. */
export function SchemaFormScreen<Result>({
  title,
  subtitle,
  above,
  below,
  header,
  ...form
}: Frame & ComponentProps<typeof SchemaForm<Result>>) {
  return (
    <FormFrame title={title} subtitle={subtitle} above={above} header={header}>
      <SchemaForm footer={below} {...form} />
    </FormFrame>
  );
}

function FormFrame({ title, subtitle, above, header, children }: Frame & { children: ReactNode }) {
  return (
    <Screen>
      {header ?? <BrandHeader title={title} subtitle={subtitle} />}
      {above}
      {children}
    </Screen>
  );
}
