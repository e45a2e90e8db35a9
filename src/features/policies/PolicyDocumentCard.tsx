/*
 * Draws one policy document with its title, status and details, and a row of actions for the file
 * and for verification. What is offered depends on two things worked out first: whether the
 * download address can be opened, and whether there is something to verify with. Opening is passed
 * to the parent through `onOpen`, while verification goes to its own route. `Action` draws the
 * buttons of the lower row.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PolicyDocumentRecord } from '@/core/api/policyDocuments';
import { openableUrl } from '@/core/domain/openableUrl';
import { useTranslation } from '@/i18n/useTranslation';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { documentTitle, isSticker, statusKey, statusTone } from './documentCentre';
import { parseVerifyInput, verifyRoute } from './verifyInput';

/**
 * Receives an address that has passed `openableUrl`. `fileName` is the document number and is left
 * out when the document has none.
 */
export type OpenFile = (file: { url: string; title: string; fileName?: string }) => void;

interface Props {
  document: PolicyDocumentRecord;
  onOpen: OpenFile;
  /** The certificate that the group's other documents back up. */
  isPrimary?: boolean;
}

export function PolicyDocumentCard({ document, onOpen, isPrimary = false }: Props) {
  const { t, td, date, language } = useTranslation();
  const { document_number, issued_at, verification_code, verification_url } = document;
  // From here on the checked address decides about opening. Without one, the file actions and the
  // arrow disappear and a line says that there is no file.
  const url = openableUrl(document.download_url);
  const title = documentTitle(document, language);
  // The empty fallback makes an unknown language disappear from the details instead of showing a
  // raw key.
  const languageName = td(`docLanguage_${document.language}`, '');
  // Being primary outweighs being a sticker, so a primary sticker gets the award icon.
  const icon = isPrimary ? 'award' : isSticker(document) ? 'shield-check' : 'file-text';

  // Null instead of a function that does nothing, because the render below uses it as the test for
  // showing the file actions.
  const open = url ? () => onOpen({ url, title, fileName: document_number ?? undefined }) : null;
  // Prefers what can be read from the verification address and falls back to the bare code without
  // a token. If the address cannot be parsed and the code is "AB12", the result is `{ reference:
  // 'AB12', token: null }`.
  const checked =
    parseVerifyInput(verification_url) ??
    (verification_code ? { reference: verification_code, token: null } : null);
  // Requires a verification address in any case, so a code alone gives no button. Beyond that,
  // either a reference or a file that opens is enough, which matches the two branches of `verify`.
  const canVerify = Boolean(verification_url && (checked?.reference || open));
  // Goes to the verification route when there is a reference, otherwise opens the document itself.
  // `canVerify` ensures that at least one of the two exists when the button is shown.
  const verify = () =>
    checked?.reference ? router.push(verifyRoute(checked, document.download_url, title)) : open?.();
  // Lines in the order shown. Absent parts are falsy and get filtered out when drawn; number and
  // language share a line, which is empty text when both are missing.
  const details = [
    issued_at && t('docIssuedOn', { date: date(issued_at) }),
    [document_number, languageName].filter(Boolean).join(' · '),
    verification_code && t('docVerificationCode', { code: verification_code }),
    document.is_carrier_original && t('docCarrierOriginal'),
    document.replaced_by && t('docReplacedBy', { ref: document.replaced_by }),
    !url && t('docNoFile'),
  ];

  return (
    <Card style={isPrimary && styles.primary}>
      <View style={styles.head}>
        <TintedIcon icon={icon} tint={isPrimary ? 'gold' : 'blue'} />
        <View style={styles.words}>
          <Text type="label">{title}</Text>
          <StatusChip
            label={td(statusKey(document.status), document.status)}
            tone={statusTone(document.status)}
          />
          {isPrimary && (
            <View style={styles.star}>
              <Icon name="star" size={14} color={colors.gold600} />
              <Text type="caption" color={colors.gold600}>
                {t('docPrimary')}
              </Text>
            </View>
          )}
          {details.filter(Boolean).map((detail, index) => (
            <Text key={index} type="meta" color={colors.neutral600}>
              {detail}
            </Text>
          ))}
        </View>
        {open && <HeaderIconButton icon="arrow-up-right" label={title} onPress={open} />}
      </View>
      {(open || canVerify) && (
        <View style={styles.actions}>
          {open && (
            <>
              <Action icon="eye" label={t('docActionView')} title={title} onPress={open} />
              <Action icon="download" label={t('docActionDownload')} title={title} onPress={open} divided />
              <Action icon="share-2" label={t('docActionShare')} title={title} onPress={open} divided />
            </>
          )}
          {canVerify && (
            <Action
              icon="qr-code"
              label={t('docActionVerify')}
              title={title}
              onPress={verify}
              divided={Boolean(open)}
            />
          )}
        </View>
      )}
    </Card>
  );
}

interface ActionProps {
  icon: IconName;
  label: string;
  title: string;
  onPress: () => void;
  /**
   * Draws a line on the left edge. The first button of the row goes without, which is why
   * verification sets it only when file actions stand before it.
   */
  divided?: boolean;
}

/**
 * One button of the action row. The spoken label adds the document title, since the same captions
 * recur on every card and could not be told apart by ear. The caption grows with the system font
 * to at most 1.2 times, as up to four buttons share the width.
 */
function Action({ icon, label, title, onPress, divided = false }: ActionProps) {
  return (
    <Press label={`${label}, ${title}`} onPress={onPress} style={[styles.action, divided && styles.divided]}>
      <Icon name={icon} size={18} color={colors.blue600} />
      <Text type="caption" color={colors.blue600} maxFontSizeMultiplier={1.2} style={styles.label}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * `flex: 1` gives the actions equal widths, however many are shown, and the minimum height keeps
 * them easy to hit.
 */
const styles = StyleSheet.create({
  primary: { borderColor: colors.gold500, backgroundColor: colors.gold50 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.x3 },
  words: { flex: 1, gap: space.x1 },
  star: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.neutral200 },
  action: { flex: 1, alignItems: 'center', gap: space.x1, minHeight: 52, paddingTop: space.x3 },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.neutral200 },
  label: { textAlign: 'center' },
});
