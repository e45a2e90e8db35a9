import { useLoad } from '@/ui/data/useLoad';
import { type FormSchema, heldFormSchema, loadFormSchema } from './formSchema';

export interface FormSchemaState {
  readonly schema: FormSchema | null;
  readonly error: unknown;
  readonly loading: boolean;
  readonly reload: () => Promise<void>;
}

/** A form that was open before is there at once, and replaced when a fresher one arrives. */
export function useFormSchema(form: string): FormSchemaState {
  const load = useLoad(async () => ({ form, schema: await loadFormSchema(form) }), [form]);
  const schema = (load.data?.form === form ? load.data.schema : heldFormSchema(form)) ?? null;
  return { schema, error: load.error, loading: load.loading && !schema, reload: load.reload };
}
