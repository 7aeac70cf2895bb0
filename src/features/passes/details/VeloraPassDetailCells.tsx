import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { startRecommendedActionRequest } from '@/features/passes/recommendedActions/recommendedActionActions';
import {
  RecommendedActionsConfigFunctional,
  type RecommendedActionConfig,
} from '@/features/passes/recommendedActions/recommendedActionConfigs';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import type { PassDetailRow } from './assembleCardRows';

const { shopButtonGrey, dustyRed, sandyBrown } = colors.identity;

const Cell = ({ title, value, color }: PassDetailRow & { color: string }) => (
  <View style={styles.texts}>
    <TextPlain gold noPadding size="tiny" text={title} />
    <TextPlain noPadding size="medium" text={value} color={color} />
  </View>
);

/** Highlighted row for missing data, with a button to add it. */
function Urgent({
  row,
  config,
  card,
}: {
  row: PassDetailRow;
  config: RecommendedActionConfig | undefined;
  card: CardCarouselItem;
}) {
  const dispatch = useAppDispatch();
  return (
    <View style={[styles.row, styles.urgent]}>
      <Img aria-hidden imageConfig={images.warningDiamond} />
      <Cell {...row} color={dustyRed} />
      {config && (
        <ButtonWrapper
          onPress={() => dispatch(startRecommendedActionRequest(card, config))}
          style={styles.action}
        >
          <Img gold aria-hidden imageConfig={images.circlePlusSolid} width={22} />
          <TextView caps noPadding textId={config.titleLabelId} font={actionFont} />
        </ButtonWrapper>
      )}
    </View>
  );
}

type Props = { details: readonly PassDetailRow[]; pass: CardCarouselItem };

/** The details of a card, one per row. */
export const VeloraPassDetailCells = ({ details, pass }: Props) => (
  <View>
    {details.map((row, index) =>
      row.recommendedAction === undefined ? (
        <View key={index} style={styles.row}>
          <Cell {...row} color={shopButtonGrey} />
        </View>
      ) : (
        <Urgent
          key={index}
          row={row}
          card={pass}
          config={RecommendedActionsConfigFunctional[row.recommendedAction]}
        />
      ),
    )}
  </View>
);

const actionFont = condensed(17, 20);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    marginHorizontal: 20,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  urgent: { gap: 12, marginVertical: 4, borderRadius: 8, backgroundColor: sandyBrown },
  texts: { flex: 1, gap: 3 },
  action: {
    minHeight: 44,
    maxWidth: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
});
