import { Component, type ErrorInfo, type ReactNode } from 'react';
// The text components of the ui kit need the store, which may be broken when this screen is shown.
// eslint-disable-next-line no-restricted-imports
import { StyleSheet, Text } from 'react-native';

import { crashReporting } from '@/platform/crashReporting';
import { splash } from '@/platform/splash';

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
    return this.state.hasError ? <Text style={styles.text}>Error</Text> : this.props.children;
  }
}

const styles = StyleSheet.create({ text: { margin: 'auto', fontSize: 17 } });
