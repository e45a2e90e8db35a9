/*
 * Collects what an insurer needs to price the chosen product, step by step, and asks for the
 * offers at the end. The product comes from the shared purchase store and decides which schema of
 * questions and which saved assets are loaded. One form object holds the step, the answers and the
 * errors; this screen draws the current step, passes the buttons on to the form and handles the
 * Back gesture. When the form's last step yields a quote, its result decides the route and whether
 * this screen stays in the history.
 */
import { router, useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { CATEGORIES } from '@/core/domain/categories';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { awaitsInsurer } from '@/core/domain/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';
import { isProduct } from '@/features/purchase/products/products';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { InsuredStep } from '@/features/purchase/risk/InsuredStep';
import { loadRiskSchema } from '@/features/purchase/risk/loadRiskSchema';
import { RiskStep } from '@/features/purchase/risk/RiskStep';
import { SavedAssetChoice } from '@/features/purchase/risk/SavedAssetChoice';
import { loadSavedAssets } from '@/features/purchase/risk/savedAssets';
import { useRiskForm } from '@/features/purchase/risk/useRiskForm';
import { takeQuote } from '@/features/purchase/savedQuotes/takeQuote';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { Stepper } from '@/ui/brand/Stepper';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Risk() {
  // No chosen product becomes an empty string, so the key and the loaders below still get a
  // string.
  const product = useInsurance((state) => state.product) ?? '';
  // Another product has questions of its own: they begin anew.
  return <Questions key={product} product={product} />;
}

function Questions({ product }: { product: string }) {
  const { t, td, language } = useTranslation();
  const navigation = useNavigation();
  const line = product.toUpperCase();
  // Three cases matter further down: undefined while there is no schema yet, which shows the
  // loading state, null for a product without questions, and the schema itself.
  const { data: schema } = useLoad(() => loadRiskSchema(line), [line]);
  const { data: saved } = useLoad(() => loadSavedAssets(line), [line], 'assets');
  const busy = useInsurance((state) => state.busy);
  // Called on every render, before the schema and the assets have arrived, because hooks may not
  // be skipped; until then it gets null and an empty list.
  const form = useRiskForm(schema ?? null, saved?.assets ?? []);
  const { step, isLast, errors, customerId, failure } = form;
  const goingOn = useAction();
  const scroller = useRef<ScrollView>(null);
  // A ref and not state: the position is only read when the step changes, and storing it must not
  // cause another render.
  const progressTop = useRef(0);

  // Back means the step before: leaving would cost all the answers.
  const { back } = form;
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // At step 0 nothing is held back and the screen closes. Other kinds of leaving, such as a
        // replace or a reset, pass at any step; without this test the screen could not be replaced
        // by the next one.
        if (step === 0 || event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        // While a request runs the gesture is swallowed: the screen neither closes nor changes its
        // step under the running request.
        if (!busy) back();
      }),
    [navigation, step, busy, back],
  );

  // Each step begins with its own questions, not with what all steps share.
  useEffect(() => {
    // Step 0 goes to the very top, where the product card stands. Later steps start at the
    // progress card, and the jump is not animated because the content has already changed.
    scroller.current?.scrollTo({ y: step > 0 ? progressTop.current : 0, animated: false });
  }, [step]);

  // This return has to stay below all hooks: the schema turns null only after some renders, and
  // React needs the same hooks in the same order each time.
  if (schema === null) return <NoQuestions />;

  const showOffers = (result: QuoteResult | null) => {
    // No result means there is no quote to show, for instance after a step that only led to the
    // next one; the person stays here.
    if (!result) return;
    const route = takeQuote(result);
    // A quote that awaits the insurer replaces the form, so Back does not return to questions
    // already sent. With offers the form stays beneath them, and Back leads to the answers for a
    // change.
    if (awaitsInsurer(result)) router.replace(route);
    else router.push(route);
  };
  // The form decides what going on means at the current step; `showOffers` sees its result only
  // when the run succeeds.
  const next = () => goingOn.run(form.next, { after: showOffers });

  const name = td(`qtProd_${product}`, product);
  // A French title is used only when it is there and not empty; otherwise the general title stands
  // in, so no step is left without a name.
  const titles = (schema?.steps ?? []).map(({ title, titleFr }) => (language === 'fr' && titleFr) || title);
  // Step 0 is the insured person and is not part of the schema, hence the shift by one: with three
  // schema steps, step 1 shows steps[0] and step 3 shows steps[2]. At step 0 the index is -1,
  // which gives undefined and so selects the insured view.
  const questions = schema?.steps[step - 1];
  const hasErrors = Object.keys(errors).length > 0;

  return (
    <Screen
      scrollRef={scroller}
      footer={
        schema && (
          <CtaBar>
            {/* What went wrong may stand out of sight, above or below. */}
            {(hasErrors || Boolean(failure)) && (
              <Notice tone="error" text={hasErrors ? t('formFixErrors') : t('qtOffersNotCalculated')} />
            )}
            <View style={styles.buttons}>
              {step > 0 && (
                <Button variant="secondary" label={t('qtBack')} disabled={busy} onPress={form.back} />
              )}
              <SubmitButton
                label={isLast ? t('qtGetLiveOffers') : t('next')}
                icon="arrow-right"
                loading={busy}
                disabled={isLast && !customerId}
                onPress={next}
                style={styles.main}
              />
            </View>
          </CtaBar>
        )
      }
    >
      <BrandHeader title={t('qtTitle')} subtitle={name} />
      <QuoteSteps current={1} />
      <Card style={styles.product}>
        <TintedIcon icon={CATEGORIES.find(({ id }) => id === product)?.icon ?? 'car'} tint="gold" size={48} />
        <View style={styles.words}>
          <Text type="cardTitle">{name}</Text>
          {isProduct(product) && (
            <Text type="meta" color={colors.neutral600}>
              {t(`qtProdSub_${product}`)}
            </Text>
          )}
        </View>
      </Card>

      {schema ? (
        <>
          <View
            onLayout={({ nativeEvent }) => {
              // Measured again at each layout, as the product card above can change its height. A
              // little less than the card's own position leaves a gap above it after scrolling.
              progressTop.current = nativeEvent.layout.y - space.x3;
            }}
          >
            <Card>
              <Stepper steps={[t('qtInsured'), ...titles]} current={step} />
              <Text type="meta" color={colors.neutral600}>
                {schema.source === 'server' ? t('qtStep2Server') : t('qtStep2Local')}
              </Text>
            </Card>
          </View>
          {questions ? (
            <RiskStep
              key={step}
              schema={schema}
              step={questions}
              title={titles[step - 1] ?? ''}
              form={form}
            />
          ) : (
            <>
              <InsuredStep insured={form.insured} onChange={form.setInsured} error={errors.insured} />
              <SavedAssetChoice line={line} saved={saved} chosen={form.assetId} onChoose={form.chooseAsset} />
            </>
          )}
          {!customerId && <Notice tone="error" text={t('qtNoCustomerIdentity')} />}
          {Boolean(failure) && (
            <ErrorCard
              error={failure}
              fallback={t('qtOffersNotCalculated')}
              onRetry={isLast ? () => void next() : undefined}
            />
          )}
          <Banner icon="info" body={t('qtServerValidates')} />
        </>
      ) : (
        <LoadingState label={t('qtLoadingQuestions')} />
      )}
    </Screen>
  );
}

/**
 * Has no footer and no form: the only way on is to choose a product, and replacing the screen
 * keeps this dead end out of the history.
 */
function NoQuestions() {
  const { t } = useTranslation();
  return (
    <Screen>
      <BrandHeader title={t('qtTitle')} subtitle={t('qtCoverDetails')} />
      <QuoteSteps current={1} />
      <Card>
        <Text>{t('qtChooseSupported')}</Text>
        <Button label={t('qtChooseProduct')} onPress={() => router.replace('/quote/product')} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: space.x1 },
  buttons: { flexDirection: 'row', gap: space.x3 },
  main: { flex: 1 },
});
