import { Component, type ErrorInfo, type ReactNode } from 'react';
// The kit's texts read the store, and this one must stand when nothing else does.
// eslint-disable-next-line no-restricted-imports
import { StyleSheet, Text } from 'react-native';

import { crashReporting } from '@/platform/crashReporting';
import { splash } from '@/platform/splash';

type Props = { children: ReactNode };

/** The last resort: one word in place of an app that cannot draw itself. */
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
