import { StyleSheet, View } from 'react-native';

import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import { PARK_ZONE } from '@/core/time/parkTime';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import type { TicketPage } from './useTicketPage';

const textColor = colors.identity.shopButtonGrey;

/** Title of the ticket and when it is valid. */
export function TicketHead({ about }: { about: TicketPage }) {
  const { upgrade, title, validity, isForRide, isSwiped, isUsed, usedAt } = about;
  const getText = useGetText();
  const usedOn =
    isSwiped && isUsed && usedAt
      ? `${getText('SwipeRideTicketValidUntil')} ${getTimeZoneFormattedDate(usedAt, PARK_ZONE, 'DD-MM-YYYY')}`
      : undefined;
  return (
    <View style={styles.head}>
      {upgrade && <TextPlain bold center gold size="large" text={upgrade} />}
      <Heading
        center
        adjustsFontSizeToFit
        size="xl"
        caps={false}
        numberOfLines={2}
        title={title}
        // Tickets for a ride say it below.
        aria-label={isUsed && !isForRide ? `${title}, ${getText('SingleRideUsed')}` : undefined}
        color={textColor}
        textStyle={isUsed && styles.struck}
      />
      {validity && <TextPlain center size="large" text={validity} color={textColor} />}
      {(usedOn ?? isForRide) && (
        <TextPlain
          bold
          center
          size="large"
          caps={Boolean(usedOn)}
          text={usedOn}
          textId={isUsed ? 'SingleRideUsed' : 'SingleRide'}
          color={textColor}
        />
      )}
      <Img gold aria-hidden imageConfig={images.decorFleurDown} style={styles.fleur} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignSelf: 'stretch', gap: 4 },
  struck: { textDecorationLine: 'line-through' },
  fleur: { alignSelf: 'center', marginTop: 10 },
});
