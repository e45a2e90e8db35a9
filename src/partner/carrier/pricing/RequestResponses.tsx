/*
 * Lists the insurer's answers to a pricing request, offers and refusals alike. Each answer has a
 * headline with its type, followed by its breakdown, conditions and last day as far as it has
 * them.
 */
import { StyleSheet, View } from 'react-native';
import type { CarrierResponse } from '@/core/api/carrierQuoteRequests';
import { listOf } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

/** What the insurer has answered so far. */
export function RequestResponses({ responses }: { responses?: readonly CarrierResponse[] | null }) {
  const { t } = useTranslation();
  // Null, undefined and an empty list all end here, so that no title stands over nothing.
  if (!responses?.length) return null;
  return (
    <DetailSection title={t('cqrResponses')}>
      {responses.map((response) => (
        <Response key={response.id} response={response} />
      ))}
    </DetailSection>
  );
}

function Response({ response }: { response: CarrierResponse }) {
  const { t, td, date } = useTranslation();
  const { response_type, decline_reason_code: reason, valid_until } = response;
  // Null means that there is no amount, and the reason for declining takes its place. The
  // comparison is with null because a total of 0 is still an amount and would be lost in a plain
  // truth test.
  const total = num(response.total_minor);
  // Empty without a reason, so an answer with neither amount nor reason has a blank value.
  const declined = reason ? td(`cqrDeclineReason_${reason}`, reason) : '';
  return (
    <View style={styles.response}>
      <InfoRow
        strong
        label={td(`cqrStatus_${response_type}`, response_type)}
        value={total === null ? declined : fcfa(total)}
      />
      {listOf(response.premium_breakdown).map(({ code, label, amount_minor }) => (
        <InfoRow key={code} label={label ?? code} value={fcfa(amount_minor)} />
      ))}
      {listOf(response.conditions).map(({ text }, index) => (
        <Text key={index} type="meta">
          {`• ${text}`}
        </Text>
      ))}
      {Boolean(valid_until) && <InfoRow label={t('cqrValidUntil')} value={date(valid_until)} />}
    </View>
  );
}

const styles = StyleSheet.create({ response: { gap: space.x2 } });
