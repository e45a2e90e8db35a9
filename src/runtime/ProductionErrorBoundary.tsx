/*
 * Catches errors thrown while the screens below it are drawn and shows a page with two ways out.
 * React first calls getDerivedStateFromError, which switches render to that page, and then
 * componentDidCatch, which reports the error. Both buttons clear the flag, so the children are
 * mounted afresh; a second failure simply leads back to the same page.
 */
import { router } from 'expo-router';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { translateNow } from '@/i18n/translate';
import { crash } from '@/platform/crash';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { SpokenView } from '@/ui/kit/SpokenView';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { nameOf, Telemetry } from './telemetry';

/** Stands around all screens: one that breaks while it is drawn leaves a way back instead of an empty page. */
export class ProductionErrorBoundary extends Component<{ children?: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    // Only the error's name goes into the telemetry, not its message: a RangeError gives
    // "render:RangeError", with ":nostack" added when React has no component stack. The error
    // itself goes to crash.capture.
    const reason = `render:${nameOf(error)}${componentStack ? '' : ':nostack'}`;
    void Telemetry.capture('APP_CRASHED', { reason });
    crash.capture(error);
  }

  private readonly retry = () => this.setState({ failed: false });

  private readonly goHome = () => {
    // The flag is cleared first because the navigator is among the children and is gone while the
    // error page stands.
    this.retry();
    try {
      router.replace('/');
    } catch {
      // The screens are drawn again where they were.
    }
  };

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <SpokenView role="alert" style={styles.page}>
        <Card feature style={styles.card}>
          <Text type="sectionTitle" role="heading" aria-level={1}>
            {translateNow('crashTitle')}
          </Text>
          <Text color={colors.neutral700}>{translateNow('crashBody')}</Text>
          <Button label={translateNow('tryAgain')} onPress={this.retry} />
          <Button label={translateNow('goHome')} variant="secondary" onPress={this.goHome} />
        </Card>
      </SpokenView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: space.x5, backgroundColor: colors.neutral50 },
  card: { gap: space.x4 },
});
