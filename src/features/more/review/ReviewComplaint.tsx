import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { FieldLine } from '@/ui/forms/FieldLine';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { sendBadReview } from './reviewActions';

type Props = { onSent: () => void; onDecline: () => void };

/** Sends a complaint to the park, so that it does not end up as a review in the store. */
export function ReviewComplaint({ onSent, onDecline }: Props) {
  const [text, setText] = useState('');
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const description = getText('AppReviewYourDescription');

  const send = () => {
    trackingServices.trackAppReviewReason('Send', text);
    dispatch(sendBadReview(text, onSent));
  };

  return (
    <>
      <Img gold imageConfig={images.decorFleurUp} style={styles.fleur} />
      <TextPlain center size="large" textId="AppReviewWeAreSorryToHearThat" />
      <FieldLine
        multiline
        aria-label={description}
        placeholder={description}
        value={text}
        style={styles.field}
        onChange={setText}
      />
      <Button disabled={!text} titleId="AppReviewSend" onPress={send} />
      <ButtonShy caps theme="grey" height={44} titleId="AppReviewNoThankYou" onPress={onDecline} />
    </>
  );
}

const styles = StyleSheet.create({
  fleur: { alignSelf: 'center', marginBottom: 8 },
  field: {
    borderColor: colors.context.brdGrey,
    borderRadius: 20,
    borderWidth: 1,
    marginVertical: 16,
    paddingBottom: 14,
    textAlignVertical: 'top',
  },
});
