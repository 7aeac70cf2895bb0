import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { toLongDate } from '@/core/language/dateTexts';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { cancelVeloraCardRequest } from '@/features/seasonCards/payment/membershipPaymentActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { keyboard } from '@/platform/keyboard';
import { Button } from '@/ui/buttons/Button';
import { FieldLine } from '@/ui/forms/FieldLine';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { Fact } from './Fact';
import { RadioButton } from './RadioButton';

const reasons: TextId[] = [
  'AppMySubscriptionsCancelCardReason1',
  'AppMySubscriptionsCancelCardReason2',
  'AppMySubscriptionsCancelCardReason3',
  'AppMySubscriptionsCancelCardReason4',
  'AppMySubscriptionsCancelCardReason5',
  'AppMySubscriptionsCancelCardReasonOther',
];
const OTHER = reasons.length - 1;

const { gold, shopGrey, white } = colors.identity;

/** Cancels a subscription and asks for the reason. */
export function CancelVeloraCardScene({ route }: SceneProps<'CANCEL_VELORA_CARD_SCENE'>) {
  const { pass, name, visualId, introductionImage } = route.params.veloraCard;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { bottom } = useSafeAreaInsets();
  const [reason, setReason] = useState<number>();
  const [comment, setComment] = useState('');
  const end = useEndText(pass.details?.subscriptionWouldTerminateAt);
  useEffect(() => Keyboard.dismiss, []);

  const cancel = () => {
    Keyboard.dismiss();
    // The comment field belongs to the reason "other" only.
    const sentComment = reason === OTHER ? comment : '';
    dispatch(cancelVeloraCardRequest(visualId, getText(reasons[reason ?? OTHER]), sentComment));
  };
  return (
    <MitVeloraModal fullScreen>
      <keyboard.ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <PageTitle size="xl" titleId="AppMySubscriptionsCancelCardTitle" />
        <TextPlain
          center
          size="medium"
          textId="AppMySubscriptionsCancelCardSubtitle"
          color={shopGrey}
        />
        {introductionImage && (
          <View style={styles.picture}>
            <ImgNetwork url={introductionImage} />
            <View style={styles.name}>
              <TextPlain white center size="large" text={name} />
            </View>
          </View>
        )}
        <View style={styles.facts}>
          <Fact inRow labelId="AppMySubscriptionsHolderLabel" value={name} />
          <Fact inRow labelId="AppMySubscriptionsAdministrateCardNrLabel" value={visualId} />
        </View>
        <TextPlain size="large" textId="AppMySubscriptionsCancelCardBody" color={shopGrey} />
        <RadioButton
          options={reasons.map((id) => ({ text: getText(id) }))}
          accentColor={gold}
          onChange={setReason}
        />
        {reason === OTHER && <Comment value={comment} onChange={setComment} />}
        {end && <TextPlain bold center size="medium" text={end} color={shopGrey} />}
        <Button
          theme="dark"
          titleId="AppMySubscriptionsCancelCardButton"
          disabled={reason === undefined}
          onPress={cancel}
        />
        <ParsedTextHtml
          center
          fontSize={14}
          lineHeight={20}
          color={shopGrey}
          textId="AppMySubscriptionsCancelCardTerms"
        />
      </keyboard.ScrollView>
    </MitVeloraModal>
  );
}

type CommentProps = { value: string; onChange: (text: string) => void };

const Comment = ({ value, onChange }: CommentProps) => {
  const getText = useGetText();
  return (
    <View>
      <TextPlain
        textId="AppMySubscriptionsCancelCardOtherGDPR"
        color={shopGrey}
        textStyle={Georgia.italic}
      />
      <FieldLine
        multiline
        numberOfLines={4}
        aria-label={getText('AppMySubscriptionsCancelCardReasonOther')}
        value={value}
        style={styles.comment}
        onChange={onChange}
      />
    </View>
  );
};

/** "Kortet stopper: 1. juli 2027", "The card ends: 1st July 2027" */
function useEndText(end: number | undefined) {
  const getText = useGetText();
  return end && `${getText('AppMySubscriptionsCancelTerminatesAt')}: ${toLongDate(end)}`;
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 30, paddingHorizontal: 26 },
  picture: { height: 150, overflow: 'hidden', borderRadius: 12 },
  name: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingVertical: 8,
    backgroundColor: colors.context.greyTransparent,
  },
  facts: { flexDirection: 'row', gap: 16 },
  comment: {
    minHeight: 110,
    marginTop: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: gold,
    borderRadius: 8,
    backgroundColor: white,
    textAlignVertical: 'top',
  },
});
