import { Component, type ErrorInfo, type ReactNode } from 'react';
// The text components of the ui kit need the store, which may be broken when this screen is shown.
// eslint-disable-next-line no-restricted-imports
import { StyleSheet, Text, View } from 'react-native';

import { crashReporting } from '@/platform/crashReporting';
import { splash } from '@/platform/splash';
import { colors } from '@/ui/theme/colors';

type Props = { children: ReactNode };

/** Shows one word if the app as a whole cannot be rendered. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    console.error(error, componentStack);
    crashReporting.recordError(error, 'render');
    splash.hide();
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <View style={styles.page}>
        <Text style={styles.text}>Error</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The page behind the app is dark green in a browser.
  page: { flex: 1, backgroundColor: colors.identity.white },
  text: { margin: 'auto', fontSize: 17 },
});
