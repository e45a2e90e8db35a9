import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';
import { ClaimsApi } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Screen } from '@/ui/kit/Screen';
import { space } from '@/ui/theme';

export default function Checklist() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const requirements = useLoad(() => ClaimsApi.evidenceRequirements(id), [id], 'claims');
  return (
    <Screen onRefresh={requirements.reload}>
      <AppHeader back title={t('checklistTitle')} subtitle={t('checklistSubtitle')} />
      <StatePanel {...requirements} emptyTitle={t('checklistEmpty')} emptyMessage={t('checklistEmptyBody')}>
        {(all) => (
          <Card style={styles.list}>
            {all.map(({ key, label, guidance, required, status }) => (
              <RecordRow
                key={key}
                icon="camera"
                title={required ? t('checklistRequired', { label }) : (label ?? '')}
                subtitle={guidance}
                status={td(`requirementStatus_${status}`, status)}
                to={{ pathname: '/claim/[id]/evidence', params: { id } }}
              />
            ))}
          </Card>
        )}
      </StatePanel>
      <Button
        icon="arrow-right"
        label={t('checklistOpenInspection')}
        onPress={() => router.push({ pathname: '/claim/[id]/inspection', params: { id } })}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { gap: 0, paddingVertical: space.x1 } });
