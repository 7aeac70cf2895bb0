import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { loginTermsAcceptedRequest } from '@/features/account/login/loginActions';
import { createGetTermsAndConditions } from '@/features/account/signUp/signUpActions';
import { mitVeloraSelector, setLoginData } from '@/features/member/mitVeloraSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Layout } from '@/ui/layout/Layout';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextView } from '@/ui/text/TextView';
import { useSpokenTitle } from '@/ui/text/useSpokenTitle';
import { FontPresets } from '@/ui/theme/fonts';

/** The terms count as read when the end is less than this many points away. */
const END_TOLERANCE = 50;

type AcceptProps = { disabled: boolean; isRead: boolean; onReadOn: () => void };

/** Until the terms have been read, the button scrolls to the end. */
function AcceptTerms({ disabled, isRead, onReadOn }: AcceptProps) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const accept = useSubmit(() => dispatch(loginTermsAcceptedRequest()));
  // Forgets the password if the user leaves without accepting.
  useEffect(() => () => void dispatch(setLoginData({})), [dispatch]);
  return (
    <View style={[styles.footer, { paddingBottom: bottom + 20 }]}>
      <Button
        disabled={disabled}
        theme={isRead ? 'light' : 'dark'}
        titleId={isRead ? 'MitVeloraTermsButtonAccept' : 'MitVeloraTermsButtonScroll'}
        onPress={isRead ? accept : onReadOn}
      />
    </View>
  );
}

/** The terms for an account, either to read or to accept during a login. */
export function TermsScene({ route }: SceneProps<'TERMS_SCENE'>) {
  const dispatch = useAppDispatch();
  const terms = useAppSelector(mitVeloraSelector.terms);
  useSpokenTitle(useGetText()('MitVeloraTermsTitle'));
  // The screen before usually has loaded them.
  useEffect(() => {
    if (!terms) dispatch(createGetTermsAndConditions());
  }, [dispatch, terms]);
  const { paddingTop } = usePageRoom();
  const scroll = useRef<ScrollView>(null);
  const [measures, setMeasures] = useState({ content: Infinity, frame: 0, offset: 0 });
  const measure = (change: Partial<typeof measures>) =>
    setMeasures((known) => ({ ...known, ...change }));

  return (
    <Layout style={{ paddingTop }}>
      <SceneBackground />
      <TextView
        caps
        role="heading"
        font={FontPresets.headerLrg}
        textId="MitVeloraTermsTitle"
        style={styles.title}
      />
      <ScrollView
        ref={scroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.terms}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
        onLayout={({ nativeEvent }) => measure({ frame: nativeEvent.layout.height })}
        onContentSizeChange={(_, content) => measure({ content })}
      >
        <ParsedTextHtml text={terms ?? ''} />
      </ScrollView>
      {route.params.isLogin && (
        <AcceptTerms
          disabled={!terms}
          isRead={measures.offset + measures.frame >= measures.content - END_TOLERANCE}
          onReadOn={() => scroll.current?.scrollToEnd()}
        />
      )}
    </Layout>
  );
}

const styles = StyleSheet.create({
  /** Leaves space for the round close button on the right. */
  title: { marginLeft: 20, marginRight: 70, marginBottom: 20 },
  terms: { paddingHorizontal: 30, paddingBottom: 30 },
  footer: { paddingHorizontal: 30, paddingTop: 15 },
});
