/*
 * Lists what the identity check asks for, one card each, with its state in icon, tint and words. A
 * requirement that is still open can carry a button, which passes the matching document purpose to
 * the parent; nothing is uploaded or stored here. Names depend on the identifiers, as a national
 * card may be called by the card that the person really gave.
 */
import { StyleSheet, View } from 'react-native';
import type { KycIdentifier, KycRequirement } from '@/core/api/kyc';
import type { KycDocumentPurpose } from '@/core/domain/identity';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { purposeFor, requirementName } from './identityView';

interface Props {
  requirements: readonly KycRequirement[];
  identifiers: readonly KycIdentifier[];
  editable: boolean;
  /** Goes on to a document that a missing requirement asks for. */
  onComplete: (purpose: KycDocumentPurpose) => void;
}

export function Requirements({ requirements, identifiers, editable, onComplete }: Props) {
  const translator = useTranslation();
  const { t } = translator;
  // Without this the heading would stand over an empty section.
  if (requirements.length === 0) return null;
  return (
    <HeadedSection title={t('kycRequirementsTitle')}>
      {requirements.map((requirement) => {
        // Code and applies_to together make the key of the card, so the same code may appear once
        // for each value of applies_to.
        const { requirement_code: code, applies_to, mandatory, satisfied } = requirement;
        // Undefined means no button: the file is closed, the requirement is met, or purposeFor
        // knows no document for its code. An optional requirement that is open still gets one.
        const purpose = editable && !satisfied ? purposeFor(requirement) : undefined;
        // Satisfied is tested first, so an optional requirement that has been met reads as met and
        // not as optional. The tint of the icon follows the same order.
        const state = satisfied ? 'kycReqSatisfied' : mandatory ? 'kycReqMissing' : 'kycReqOptional';
        return (
          <Card key={`${code} ${applies_to}`} style={styles.card}>
            <TintedIcon
              icon={satisfied ? 'check' : 'id-card'}
              tint={satisfied ? 'green' : mandatory ? 'gold' : 'neutral'}
              size={40}
            />
            <View style={styles.texts}>
              <Text type="label">{requirementName(code, identifiers, translator)}</Text>
              <Text type="meta" color={colors.neutral600}>
                {t(state)}
              </Text>
            </View>
            {purpose && (
              <Button
                size="small"
                variant="secondary"
                label={t('kycComplete')}
                onPress={() => onComplete(purpose)}
              />
            )}
          </Card>
        );
      })}
    </HeadedSection>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space.x1 },
});
