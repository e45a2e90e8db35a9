/*
 * Loads the records of the module whose key is in the route and shows them as cards or as a table,
 * depending on the window's width. Without rows, a panel fed by the same load takes their place.
 * The header is built once and handed to whichever of the two is drawn.
 */
import { useLocalSearchParams } from 'expo-router';
import { useWindowDimensions } from 'react-native';
import { WorkspaceApi } from '@/core/api/workspace';
import { useTranslation } from '@/i18n/useTranslation';
import { ModuleCards } from '@/runtime/workspace/ModuleCards';
import { ModuleTable } from '@/runtime/workspace/ModuleTable';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';

/** From this width on a table is easier to read than cards. */
const TABLE_WIDTH = 600;

/** The records of one module, in the columns that the server names. */
export default function Module() {
  const { module } = useLocalSearchParams<{ module: string }>();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // The key is listed as a dependency because the loader closes over it: another module in the
  // address needs another load.
  const table = useLoad(() => WorkspaceApi.module(module), [module]);
  const { data } = table;
  const header = <AppHeader back title={data?.label || data?.title || t('wsModule')} />;

  // Rows come before the state of the load: while there are any, they stay on screen whatever else
  // the load reports.
  if (data?.rows?.length) {
    // A width of 599 gives cards and 600 gives the table; turning the device chooses again.
    const Records = width < TABLE_WIDTH ? ModuleCards : ModuleTable;
    return <Records name={module} columns={data.columns ?? []} rows={data.rows} header={header} />;
  }
  // Reached only without rows, which is why the panel is told that the result is always empty and
  // has no content to draw.
  return (
    <Screen onRefresh={table.reload}>
      {header}
      <StatePanel
        {...table}
        isEmpty={() => true}
        emptyTitle={t('wsNoRecordsTitle')}
        emptyMessage={t('wsNoRecords')}
      >
        {() => null}
      </StatePanel>
    </Screen>
  );
}
