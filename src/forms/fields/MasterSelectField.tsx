/*
 * Loads the list named by `domain` and `list` and hands it to `MasterValuesField`; when nothing
 * comes back, the values are an empty array, not undefined.
 */
import { loadList } from '@/forms/masterData';
import { useLoad } from '@/ui/data/useLoad';
import { type MasterFieldProps, MasterValuesField } from './MasterValuesField';

/** A choice from a list of the server's master data. */
export function MasterSelectField(props: MasterFieldProps) {
  const { domain, list } = props;
  const load = useLoad(async () => {
    const loaded = await loadList(domain, list);
    return { values: loaded?.list.values ?? [], parents: loaded?.parents?.values };
  }, [domain, list]);
  return <MasterValuesField {...props} load={load} />;
}
