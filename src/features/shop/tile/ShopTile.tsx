import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { covering } from '@/ui/images/covering';
import { images, localizedImages, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { TileBanner } from './TileBanner';
import { TilePrice } from './TilePrice';

type ShopTileProps = {
  id?: string;
  /** Makes the tile a button. Called with the id. */
  onPress?: (id: string | undefined) => void;
  /** The address of the picture at the top. */
  tileImage?: string;
  /** A picture from the app's files, behind the whole tile. */
  tileImageConfig?: ImageConfig;
  /** Shown above the picture. */
  imageOverlayComponent?: ReactNode;
  topBannerText?: string;
  tileTitle?: string;
  /** HTML, like the two footers. */
  tileSubtitle?: string;
  tileSplash?: string;
  /** Without the label the price is not shown. */
  priceLabel?: string;
  price?: string;
  priceBefore?: string;
  priceOtherLabel?: string;
  priceOther?: string;
  priceOtherBefore?: string;
  footerTopText?: string;
  footerBottomText?: string;
};

/** A large tile with an offer of the shop. */
export function ShopTile({ id, onPress, topBannerText, ...tile }: ShopTileProps) {
  const { tileImage, tileImageConfig, imageOverlayComponent } = tile;
  const content = (
    <>
      {tileImageConfig && (
        <Img imageConfig={tileImageConfig} resizeMode="stretch" style={styles.behind} />
      )}
      <View style={styles.picture}>
        <ImgNetwork url={tileImage} transition={200} />
        {imageOverlayComponent}
        <View style={styles.arch} />
      </View>
      <TileBody {...tile} />
    </>
  );
  return (
    <View style={styles.column}>
      {topBannerText && <TileBanner text={topBannerText} />}
      {onPress ? (
        <ButtonWrapper style={styles.tile} onPress={() => onPress(id)}>
          {content}
        </ButtonWrapper>
      ) : (
        <View style={styles.tile}>{content}</View>
      )}
    </View>
  );
}

function TileBody(tile: ShopTileProps) {
  const { priceLabel, priceOtherLabel, tileSplash, footerTopText, footerBottomText } = tile;
  const or = localizedImages[useLanguage()].iconOr;
  return (
    <View style={styles.body}>
      {/* Looks like a `PageTitle`, but Android must not say it when the page opens. */}
      <Heading
        center
        caps={false}
        size="large"
        title={tile.tileTitle}
        color={colors.identity.shopGrey}
      />
      {tile.tileSubtitle && (
        <ParsedTextHtml
          center
          fontSize={13}
          color={colors.identity.shopGrey}
          text={tile.tileSubtitle}
        />
      )}
      {tileSplash ? (
        <View style={styles.splash}>
          <Img
            aria-hidden
            imageConfig={images.upgradeSplash}
            resizeMode="stretch"
            style={styles.splashPicture}
          />
          <TextView caps center noPadding text={tileSplash} colorId="white" font={splashFont} />
        </View>
      ) : (
        <Img imageConfig={images.shopSeparator} width={249} style={styles.separator} />
      )}
      <View style={styles.prices}>
        {priceLabel && (
          <TilePrice label={priceLabel} price={tile.price} before={tile.priceBefore} />
        )}
        {priceLabel && priceOtherLabel && <Img gold imageConfig={or} width={25} />}
        {priceOtherLabel && (
          <TilePrice
            label={priceOtherLabel}
            price={tile.priceOther}
            before={tile.priceOtherBefore}
          />
        )}
      </View>
      {footerTopText && <FootText text={footerTopText} />}
      {footerBottomText && <FootText text={withStar(footerBottomText)} />}
    </View>
  );
}

/** Puts the star into the first paragraph of the HTML. */
const withStar = (html: string) => html.replace(/^(\s*<[^>]*>)*/, '$&* ');

const FootText = ({ text }: { text: string }) => (
  <ParsedTextHtml center fontSize={13} color={colors.identity.shopButtonGrey} text={text} />
);

const TILE_WIDTH = 309;
const ARCH_SIZE = 100;

const splashFont = condensed(17, 20);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  tile: {
    ...boxShadow,
    width: TILE_WIDTH,
    borderRadius: 10,
    backgroundColor: colors.identity.white,
  },
  behind: { ...covering, borderRadius: 10 },
  picture: {
    height: 115,
    overflow: 'hidden',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  body: {
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingBottom: 22,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: colors.identity.white,
  },
  /** The curved upper edge of the body, made from a wide circle. */
  arch: {
    position: 'absolute',
    top: 101,
    alignSelf: 'center',
    width: ARCH_SIZE,
    height: ARCH_SIZE,
    borderRadius: ARCH_SIZE / 2,
    backgroundColor: colors.identity.white,
    transform: [{ scaleX: (TILE_WIDTH * 1.25) / ARCH_SIZE }],
  },
  splash: {
    width: TILE_WIDTH,
    minHeight: 29,
    justifyContent: 'center',
    marginVertical: 10,
    paddingVertical: 4,
    paddingHorizontal: 20,
  },
  splashPicture: covering,
  separator: { marginVertical: 12 },
  prices: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 14 },
});
