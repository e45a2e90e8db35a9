/*
 * Draws one row for each privacy request, with its kind, a line of facts and a chip for its
 * status. The rows come back as a bare array without a wrapper, so spacing around them is up to
 * the caller, and an empty list draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { PrivacyRequest } from '@/core/api/privacy';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Written as statusCode gives them; a status outside this list gets the info tone, whatever it
 * says.
 */
const DONE = ['COMPLETED', 'FULFILLED'];

/** What the person has asked for about their data, and when it is due. */
export function PrivacyRequests({ requests }: { requests: readonly PrivacyRequest[] }) {
  const { t, td, date } = useTranslation();
  return requests.map(({ id, type, reference, created_at, due_on, ...request }) => {
    const status = statusCode(request.status);
    // A missing fact is falsy here and is filtered out before joining, so a request with nothing
    // but a reference shows no stray dots.
    const facts = [
      reference,
      created_at && date(created_at),
      due_on && t('privacyDue', { date: date(due_on) }),
    ];
    return (
      <View key={id} style={styles.row}>
        <View style={styles.texts}>
          <Text type="label">{t(type === 'EXPORT' ? 'privacyExport' : 'privacyDelete')}</Text>
          <Text type="meta" color={colors.neutral600}>
            {facts.filter(Boolean).join(' · ')}
          </Text>
        </View>
        {status !== '' && (
          <StatusChip
            label={td(`status_${status}`, status)}
            tone={DONE.includes(status) ? 'success' : 'info'}
          />
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingTop: space.x3,
    borderTopWidth: 1,
    borderTopColor: colors.neutral200,
  },
  texts: { flex: 1, gap: space.x1 },
});
