import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import type { AskFirstError } from './samePurchase';

interface Props {
  error: AskFirstError;
  body: string;
  /** What may have paid for it, and the way there. */
  children?: ReactNode;
  seeLabel: string;
  onSee: () => void;
  onPay: (() => void) | undefined;
}

/** In place of an error: it may be paid already, and only the person can tell. */
export function AskFirst({ error, body, children, seeLabel, onSee, onPay }: Props) {
  const { t } = useTranslation();
  return (
    <Card>
      <Text type="cardTitle" role="alert">
        {t('mpTitle')}
      </Text>
      <Text>{body}</Text>
      {children}
      <Button label={seeLabel} onPress={onSee} />
      <Button
        variant="tertiary"
        label={t('mpOther')}
        onPress={() => {
          error.deny();
          onPay?.();
        }}
      />
    </Card>
  );
}

interface RecordProps {
  status: ComponentProps<typeof StatusChip>;
  /** Product and insurer, as far as they are known. */
  names: readonly (string | null | undefined)[];
  insured: string | null | undefined;
  facts: string | null;
}

/** The payment or the policy in question. */
export function AskedRecord({ status, names, insured, facts }: RecordProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.record}>
      <StatusChip {...status} />
      <Text type="label">{names.filter(Boolean).join(' · ') || t('insurancePolicy')}</Text>
      {insured && <Text type="meta">{insured}</Text>}
      {facts && (
        <Text type="meta" color={colors.neutral700}>
          {facts}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ record: { gap: space.x1, alignItems: 'flex-start' } });
