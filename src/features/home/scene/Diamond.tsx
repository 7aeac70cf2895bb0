import { memo, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { FrontpageDiamond } from '@/features/home/frontPage/assembleFrontPage';
import { linkRequest } from '@/navigation/links/linkActions';
import { reloadActions } from '@/server/cache/reloadActions';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { readDiamondLink } from './readDiamondLink';

const { diamondSeenIds } = persistentStorage;

type Props = { diamond: FrontpageDiamond };

/**
 * A tile in the header of the home tab: a shortcut, or a decoration if the app does not support its
 * link.
 */
export const Diamond = memo(function Diamond({ diamond }: Props) {
  const { type, title, icon, link } = diamond;
  const isShortcut = type === 'Generic' && title && icon && readDiamondLink(link);
  return isShortcut ? <Shortcut diamond={diamond} /> : <Ornament />;
});

function Shortcut({ diamond }: Props) {
  const { title, icon, newLabelText } = diamond;
  const { isNew, open } = useShortcut(diamond);
  return (
    <Tile label={title} news={isNew ? newLabelText : undefined} onPress={open}>
      <ImgNetwork
        url={icon}
        tintColor={colors.identity.gold}
        contentFit="contain"
        style={styles.icon}
      />
      <TextView
        adjustsFontSizeToFit
        caps
        center
        noPadding
        // A single word shrinks, because it cannot wrap.
        numberOfLines={title?.includes(' ') ? 2 : 1}
        text={title}
        colorId="gold"
        font={titleFont}
        style={styles.title}
      />
    </Tile>
  );
}

/** Opens the shortcut. A label marks it as new until it is opened for the first time. */
function useShortcut({ id, title, link, showNewLabel }: FrontpageDiamond) {
  const dispatch = useAppDispatch();
  // True until the stored ids have been read, so that an old label does not appear for a moment.
  const [isSeen, setIsSeen] = useState(true);
  useEffect(() => {
    void diamondSeenIds.getPromise().then((ids) => setIsSeen(ids?.includes(id) ?? false));
  }, [id]);
  const isNew = showNewLabel && !isSeen;
  const open = () => {
    const target = link ? readDiamondLink(link) : undefined;
    if (!target) return;
    if (target.lacksArgument) return console.error('SHOULD HAVE ID');
    trackingServices.trackDiamondCTAClick(title ?? '');
    if (isNew) diamondSeenIds.set([...(diamondSeenIds.get() ?? []), id]);
    setIsSeen(true);
    dispatch(linkRequest(target.pageType, target.arg, 'app'));
  };
  return { isNew, open };
}

/** A tap reloads the data, like pulling down the screen. */
function Ornament() {
  const dispatch = useAppDispatch();
  return <Tile onPress={() => dispatch(reloadActions.reloadData())} />;
}

type TileProps = { label?: string; news?: string; onPress: () => void; children?: ReactNode };

/** A diamond that only reacts to taps inside its edges. */
const Tile = ({ label, news, onPress, children }: TileProps) => (
  <View style={styles.tile}>
    <View aria-hidden style={styles.drawing}>
      <Img imageConfig={images.diamond} style={styles.diamond} />
      {children}
    </View>
    {news && <NewsLabel text={news} />}
    <View style={styles.stretched}>
      <ButtonWrapper
        aria-hidden={!label}
        aria-label={news ? `${label}, ${news}` : label}
        onPress={onPress}
        style={styles.press}
      />
    </View>
  </View>
);

/** A small black diamond that is wide enough for its text. */
function NewsLabel({ text }: { text: string }) {
  const textWidth = Math.min(text.length * NEWS_LETTER_WIDTH, MAX_NEWS_WIDTH);
  return (
    <View aria-hidden style={styles.news}>
      <Img
        imageConfig={images.diamond2}
        resizeMode="stretch"
        style={[styles.newsDiamond, { width: Math.max(40, textWidth + 14) }]}
      />
      <View style={{ width: textWidth }}>
        <TextView
          adjustsFontSizeToFit
          caps
          center
          noPadding
          numberOfLines={1}
          text={text}
          colorId="white"
          font={newsFont}
        />
      </View>
    </View>
  );
}

const WIDTH = 135;
const HEIGHT = 191;
/** Side length of a square that is as wide as the diamond when turned by 45 degrees. */
const SIDE = WIDTH / Math.SQRT2;

const titleFont = condensed(14, 16);
const newsFont = condensed(12, 14);
const NEWS_LETTER_WIDTH = 6;
/** Longer texts get smaller letters. */
const MAX_NEWS_WIDTH = 48;

const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  /** Ignores touches, because the transparent corners overlap the neighbouring tiles. */
  drawing: {
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  diamond: { position: 'absolute', width: WIDTH, height: HEIGHT },
  icon: { width: 32, height: 32 },
  title: { width: 80 },
  /** Android cannot stretch and turn the same view. */
  stretched: {
    position: 'absolute',
    width: WIDTH,
    height: WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ scaleY: HEIGHT / WIDTH }],
    pointerEvents: 'box-none',
  },
  press: { width: SIDE, height: SIDE, transform: [{ rotate: '45deg' }] },
  news: {
    position: 'absolute',
    top: 18,
    right: 12,
    width: 40,
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  newsDiamond: { position: 'absolute' },
});
