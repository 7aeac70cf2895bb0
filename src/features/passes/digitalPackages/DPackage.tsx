import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useLanguage } from '@/core/language/languageService';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { PARK_ZONE } from '@/core/time/parkTime';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { productsSelector } from '@/features/park/products/productsSlice';
import { BarCode } from '@/features/passes/barcode/BarCode';
import { useCode } from '@/features/passes/barcode/useCode';
import { useTicket } from '@/features/passes/tickets/useTicket';
import { DOTS_HEIGHT } from '@/ui/carousel/dotsHeight';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { FontPresets, Georgia } from '@/ui/theme/fonts';

import { getDigitalPackageDetails } from './digitalPackageActions';
import { digitalPackageSelector } from './digitalPackagesSlice';
import { PackageDetails } from './PackageDetails';

type Props = {
  ticket: ProfileTicket;
  /** Product number of the purchase, if it differs from that of the ticket. */
  plu?: string;
  /** This page is the one on the screen, not a neighbour. */
  isInFront: boolean;
};

const patterns = {
  da: { updated: '[Sidst opdateret] D. MMM YYYY, HH:mm', valid: '[Gyldig den] D. MMM YYYY' },
  en: { updated: '[Last updated] MMM D, YYYY HH:mm', valid: '[Valid for] MMM D, YYYY' },
};

const textColor = colors.identity.shopButtonGrey;

/** The page of one package. */
export const DPackage = memo(function DPackage({ ticket: opened, plu, isInFront }: Props) {
  const ticket = useTicket(opened.visualId, opened) ?? opened;
  const { visualId, validFor, imageUrl } = ticket;
  useCode(isInFront, Boolean(imageUrl));
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isInFront) dispatch(getDigitalPackageDetails(visualId));
  }, [dispatch, isInFront, visualId]);
  const { bottom } = useSafeAreaInsets();
  const pattern = patterns[useLanguage()];
  const details = useAppSelector((state) => digitalPackageSelector.getPackage(state, visualId));
  const parts = useEqualSelector((state) =>
    digitalPackageSelector.getPackageDetails(state, visualId),
  );
  const isMissing = useAppSelector((state) => digitalPackageSelector.isMissing(state, visualId));
  const products = useAppSelector(productsSelector.products);
  const numbers = [details?.plu, plu ?? ticket.plu].filter(Boolean);
  const product = products.find((one) => numbers.includes(one.plu));

  const notes = [
    getTimeZoneFormattedDate(details?.lastUpdated, PARK_ZONE, pattern.updated),
    getTimeZoneFormattedDate(validFor, PARK_ZONE, pattern.valid),
  ].filter(Boolean);
  return (
    <View style={styles.page}>
      <Img
        aria-hidden
        imageConfig={images.variraDetailBgGold}
        resizeMode="stretch"
        style={styles.paper}
      />
      <OverflowScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={{ marginBottom: bottom + DOTS_HEIGHT }}
        contentContainerStyle={styles.content}
      >
        <BarCode imageUrl={imageUrl} visualId={visualId} validFor={validFor} />
        <View style={styles.title}>
          <Heading
            center
            adjustsFontSizeToFit
            size="large"
            caps={false}
            numberOfLines={2}
            title={product?.title || details?.name || ticket.title}
            color={textColor}
          />
          {product?.subtitle && (
            <TextPlain center size="large" text={product.subtitle} color={textColor} />
          )}
        </View>
        {product?.usageDescription && (
          <ParsedTextHtml center fontSize={16} text={product.usageDescription} color={textColor} />
        )}
        <View>
          {notes.map((note, index) => (
            <TextPlain key={index} center text={note} font={italic} color={textColor} />
          ))}
        </View>
        <Img gold aria-hidden imageConfig={images.decorFleurDown} />
        {isMissing && (
          <TextPlain center size="large" textId="DigitalPackageNoContents" color={textColor} />
        )}
        {parts.length > 0 && (
          <View style={styles.parts}>
            {parts.map((part, index) => (
              <PackageDetails
                key={`${part.productId} ${index}`}
                {...part}
                updating={Boolean(details?.updating)}
                lastItem={index === parts.length - 1}
              />
            ))}
          </View>
        )}
        {product?.usageDisclaimer && (
          <ParsedTextHtml center text={product.usageDisclaimer} color={textColor} />
        )}
      </OverflowScrollView>
    </View>
  );
});

const italic = { ...Georgia.italic, ...FontPresets.defaultText };

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: colors.identity.white },
  paper: covering,
  content: {
    alignItems: 'center',
    gap: 16,
    paddingTop: 44,
    paddingBottom: 30,
    paddingHorizontal: 35,
  },
  title: { alignSelf: 'stretch' },
  parts: { alignSelf: 'stretch' },
});
