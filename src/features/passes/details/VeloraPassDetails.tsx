import { memo, useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { passSelector } from '@/features/passes/records/passSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { PillSwitch } from '@/ui/controls/PillSwitch';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { assembleCardRows } from './assembleCardRows';
import { CardOffers } from './CardOffers';
import { PassHead } from './PassHead';
import { VeloraPassDetailCells } from './VeloraPassDetailCells';

type Props = {
  item: string;
  /** This page is the one on the screen, not a neighbour. */
  isInFront: boolean;
};

/** The page of one season card. */
export const VeloraPassDetails = memo(function VeloraPassDetails({ item, isInFront }: Props) {
  const card = useAppSelector(veloraCardByIdSelector(item));
  const { bottom } = useSafeAreaInsets();
  const view = useRef<ScrollView>(null);
  const height = useRef(0);
  if (!card) return null;

  /** Scroll up when the content gets shorter, or the user might see an empty page. */
  const onContentSizeChange = (_: number, next: number) => {
    if (next < height.current) {
      setTimeout(() => view.current?.scrollTo({ y: 0, animated: true }), 200);
    }
    height.current = next;
  };
  return (
    <OverflowScrollView
      ref={view}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={onContentSizeChange}
      style={styles.page}
      contentContainerStyle={{ paddingBottom: bottom + 50 }}
    >
      <PassHead card={card} isInFront={isInFront} />
      <CardOffers card={card} />
      <Tabs card={card} />
    </OverflowScrollView>
  );
});

/** Two tabs: the details of the card, and its benefits. */
function Tabs({ card }: { card: CardCarouselItem }) {
  const getText = useGetText();
  const infos = useAppSelector(passSelector.passInfos);
  const benefits = infos.find(({ kind }) => kind === card.kind)?.attributes ?? [];
  const [chosen, setChosen] = useState(0);
  const tab = benefits.length ? chosen : 0;
  if (tab !== chosen) setChosen(tab);
  return (
    <>
      {benefits.length > 0 && (
        <View style={styles.tabs}>
          <PillSwitch
            options={[
              { value: 0, label: getText('PassDetailsTabCardDetails').toUpperCase() },
              { value: 1, label: getText('PassDetailsTabBenefits').toUpperCase() },
            ]}
            value={tab}
            onChange={setChosen}
          />
        </View>
      )}
      {tab === 0 ? (
        <CardDetails card={card} />
      ) : (
        benefits.map((benefit, index) => (
          <View key={index} style={styles.benefit}>
            <Img gold aria-hidden imageConfig={images.checkmarkCircle} width={24} />
            <TextPlain
              size="medium"
              text={benefit}
              color={colors.identity.shopButtonGrey}
              style={styles.benefitText}
            />
          </View>
        ))
      )}
    </>
  );
}

const Link = (props: Pick<ButtonProps, 'titleId' | 'type' | 'onPress'>) => (
  <Button theme="transparent" outerStyle={styles.link} {...props} />
);

function CardDetails({ card }: { card: CardCarouselItem }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const paymentMethods = useAppSelector(mitVeloraSelector.paymentMethods);
  const { visualId, pass } = card;
  const paymentMethod = paymentMethods.find(({ id }) => id === pass.paymentMethodId);
  const rows = assembleCardRows(card, { getText, email: contact?.email, paymentMethod });
  return (
    <>
      <VeloraPassDetailCells details={rows} pass={card} />
      {pass.details?.userIsSubscriber && (
        <Link
          type="cta"
          titleId="PassDetailsLinkGoToMemberships"
          onPress={() =>
            dispatch(appLinkRequest(mitVeloraScenes.getVeloraPassAdministrationScene(visualId)))
          }
        />
      )}
      {pass.canRemove && (
        <Link
          type="cta-minus"
          titleId="RemoveCardFromApp"
          onPress={() => dispatch(appLinkRequest(scenes.getConfirmCardRemovalScene(visualId)))}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', flex: 1 },
  tabs: { marginTop: 24, marginBottom: 12 },
  benefit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 46,
    marginHorizontal: 30,
  },
  benefitText: { flex: 1 },
  link: { marginTop: 10 },
});
