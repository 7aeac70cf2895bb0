import {
  Component,
  createContext,
  Suspense,
  useContext,
  type ReactElement,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/buttons/Button';
import { InFront } from '@/ui/headers/InFront';
import { Spinner } from '@/ui/spinner/Spinner';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PartMissingError } from './lazyScreen';

type State = { error?: unknown };

/** Offers a screen anew whose code did not arrive; any other error is not its business. */
class MissingPartBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ error });

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    if (!(error instanceof PartMissingError)) throw error;
    const retry = () => {
      error.forget();
      this.setState({ error: undefined });
    };
    return (
      <View style={[styles.middle, styles.notice]}>
        <HeadingDecor titleId="FAILED_TO_LOAD_TITLE" center />
        <TextPlain textId="FAILED_TO_LOAD_TEXT" center />
        <Button titleId="FAILED_TO_LOAD_BUTTON" onPress={retry} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  notice: { backgroundColor: colors.identity.ivory, gap: 20, padding: 30 },
});

const arriving = (
  <View style={styles.middle}>
    <Spinner size={48} />
  </View>
);

/** False behind the first loading screen, until the data is there that the screens show. */
export const DrawScreens = createContext(true);

function WhenWanted({ children }: { children: ReactElement }) {
  return useContext(DrawScreens) && <Suspense fallback={arriving}>{children}</Suspense>;
}

/** Around every screen of every navigator: its code may still be on its way, or not arrive at all. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <InFront style={styles.fill}>
    <MissingPartBoundary>
      <WhenWanted>{children}</WhenWanted>
    </MissingPartBoundary>
  </InFront>
);
