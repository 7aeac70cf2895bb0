import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { getStoreState } from '@/core/store/storeAccess';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { ASSIGN_CARD_CONTEXTS } from './assignCardContexts';
import { AssignSheet } from './AssignSheet';

const HEIGHT = 500;
const height = getDeviceHeight() > HEIGHT ? HEIGHT : undefined;

/** Time for the hub to open before the card's page opens above it. */
const CARD_PAGE_DELAY_MS = 500;

/** Confirms the change of a card. Closing the screen opens that card. */
export function AssignCardSuccessScene({ route }: SceneProps<'ASSIGN_CARD_SUCCESS_SCENE'>) {
  const { title, body, context, visualId } = route.params;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isHubOpen = useRef(false);
  const openHub = useCallback(() => {
    const isOwn = context === ASSIGN_CARD_CONTEXTS.ASSIGN_CARD_SELF;
    dispatch(appLinkRequest(scenes.getMitVeloraScene(isOwn ? 'myCards' : 'otherCards')));
    isHubOpen.current = true;
  }, [context, dispatch]);
  const isClosed = useRef(false);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        isClosed.current = ['GO_BACK', 'POP'].includes(action.type);
      }),
    [navigation],
  );
  useEffect(
    () => () => {
      // A page that a link or a push message has opened must stay in front.
      if (!isHubOpen.current && !isClosed.current) return;
      const card = { VisualId: visualId, PLU: '', ProductType: 'MembershipSubscriptionProduct' };
      // Wait until the navigator has removed this screen.
      if (!isHubOpen.current) setTimeout(openHub);
      // The card was sent by email, so it is no longer in this account.
      if (context === ASSIGN_CARD_CONTEXTS.ASSIGN_CARD_OTHER_EMAIL) return;
      setTimeout(() => {
        const cards = mitVeloraSelector.passes(getStoreState()) ?? [];
        // This screen also closes when the login ends.
        if (!cards.some((pass) => pass.visualId === visualId)) return;
        dispatch(appLinkRequest(scenes.getAppShopRecieptScene([card])));
      }, CARD_PAGE_DELAY_MS);
    },
    [context, dispatch, openHub, visualId],
  );
  return (
    <AssignSheet height={height}>
      <Page header="sheet" scrolling="never" style={styles.content}>
        {title !== '' && (
          <Heading
            center
            adjustsFontSizeToFit
            size="xl"
            numberOfLines={3}
            title={title}
            color={colors.identity.shopGrey}
          />
        )}
        {body !== '' && (
          <TextPlain center size="large" text={body} color={colors.identity.shopGrey} />
        )}
        <Button
          titleId="AssignCardSuccessButton"
          onPress={() => {
            dispatch(appLinkRequest(scenes.getHomeScene()));
            // At once, or the front page shows for a moment.
            openHub();
          }}
        />
      </Page>
    </AssignSheet>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'space-evenly' },
});
