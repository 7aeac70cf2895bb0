import { Component, Suspense, type ErrorInfo, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { crashReporting } from '@/platform/crashReporting';
import { Button } from '@/ui/buttons/Button';
import { FirstTouchesIgnored, InFront } from '@/ui/headers/InFront';
import { Spinner } from '@/ui/spinner/Spinner';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PartMissingError } from './lazyScreen';

type Props = { children: ReactNode; goBack?: () => void };
type State = { error?: unknown };

/**
 * If a screen throws an error, shows a message with a back button instead; the rest of the app
 * keeps working. If the screen's code could not be loaded, the message offers to try again.
 */
class ScreenBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ error });

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    if (error instanceof PartMissingError) return;
    console.error(error, componentStack);
    crashReporting.recordError(error, 'screen');
  }

  private retry = () => {
    const { error } = this.state;
    if (error instanceof PartMissingError) error.forget();
    this.setState({ error: undefined });
  };

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    const isMissing = error instanceof PartMissingError;
    const { goBack } = this.props;
    return (
      <View style={[styles.middle, styles.notice]}>
        <HeadingDecor titleId={isMissing ? 'FAILED_TO_LOAD_TITLE' : 'ErrorTitleGeneric'} center />
        <TextPlain textId={isMissing ? 'FAILED_TO_LOAD_TEXT' : 'ErrorTextGeneric'} center />
        <Button
          caps={false}
          size="intermediate"
          titleId="FAILED_TO_LOAD_BUTTON"
          onPress={this.retry}
        />
        {goBack && (
          <Button caps={false} size="intermediate" titleId="BACK_BUTTON" onPress={goBack} />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  notice: { backgroundColor: colors.identity.ivory, gap: 20, padding: 30 },
});

const loadingSpinner = (
  <View style={styles.middle}>
    <Spinner size={48} />
  </View>
);

type LayoutProps = {
  children: ReactElement;
  navigation: { canGoBack: () => boolean; goBack: () => void };
};

/** Wraps every screen: shows a spinner while its code loads, and a message if it fails. */
export const screenLayout = ({ children, navigation }: LayoutProps) => (
  <InFront collapsable={false} style={styles.fill}>
    <ScreenBoundary goBack={navigation.canGoBack() ? navigation.goBack : undefined}>
      <Suspense fallback={loadingSpinner}>
        {children}
        {/* The code may take longer to load than `InFront` ignores touches. */}
        <FirstTouchesIgnored />
      </Suspense>
    </ScreenBoundary>
  </InFront>
);
