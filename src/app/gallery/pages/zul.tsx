import { StyleSheet, View } from 'react-native';

import type { GalleryPage } from '@/app/gallery/galleryPage';
import { DAY } from '@/core/time/durations';
import { assembleOneZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import type { ZulBenefitWire } from '@/features/zul/benefits/loyaltyWire';
import { BenefitFeature } from '@/features/zul/details/BenefitFeature';
import { GoldExclusive } from '@/features/zul/details/GoldExclusive';
import { ZulBenefitsFilter } from '@/features/zul/filter/ZulBenefitsFilter';
import type { ZulCarouselCard } from '@/features/zul/tiles/carouselCards';
import { ZulCarouselFulgoItem } from '@/features/zul/tiles/ZulCarouselFulgoItem';
import { ZulCarouselItemBenefit } from '@/features/zul/tiles/ZulCarouselItemBenefit';
import { ZulBarcodeWrapper } from '@/features/zul/voucher/ZulBarcodeWrapper';
import { ZulCountdown } from '@/features/zul/voucher/ZulCountdown';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/** The same width as in the app's carousel. */
const TILE_WIDTH = DISPLAY_WIDTH * 0.8;
const date = (days: number) => `/Date(${Date.now() + days * DAY})/`;

const benefit = (wire: Partial<ZulBenefitWire>) =>
  assembleOneZulBenefit({
    Id: 'kakao',
    Title: 'Varm kakao',
    Subtitle: 'I Chokoladehuset',
    Image: '/media/chocolate.jpg',
    BenefitStatus: 'activated',
    BenefitType: 'personal',
    VoucherId: '730411820457',
    DateFrom: date(-3),
    DateTo: date(4),
    ...wire,
  });

const tile = (wire: Partial<ZulBenefitWire>, marks: Partial<ZulCarouselCard> = {}) => (
  <ZulCarouselItemBenefit benefit={{ ...benefit(wire), ...marks }} width={TILE_WIDTH} />
);

const used = { BenefitStatus: 'usedfully', DateUsed: date(-1) } as const;

/** Vouchers overlap the lower edge of the picture above them. */
const voucher = (wire: Partial<ZulBenefitWire>) => (
  <View style={styles.voucher}>
    <ZulBarcodeWrapper benefit={benefit(wire)} />
  </View>
);

const several = ['Spis', 'Prøv', 'Køb', 'Oplev'].map((name, index) =>
  benefit({
    Id: name,
    LocationHint: 'Chokoladehuset',
    Theme: index === 1 ? 'gold' : '',
    Categories: [{ Id: name, CategoryId: name, CategoryLabel: name }],
  }),
);

const styles = StyleSheet.create({ voucher: { paddingTop: 150 }, filter: { height: 500 } });

export const zul: GalleryPage = {
  ZulCarouselItemBenefit: [
    ['a campaign', tile({ BenefitType: 'campaign' })],
    ['a campaign that is used', tile({ BenefitType: 'campaign', ...used })],
    ['the first of a row', tile({}, { first: true })],
    ['in the middle, used', tile(used)],
    ['the last, on its last day', tile({ DateTo: date(0.5) }, { last: true })],
    ['an invitation', tile({}, { isEmpty: true })],
    ['a present', tile({}, { isPromo: true, promoCounter: 3 })],
  ],
  ZulCarouselFulgoItem: [
    ['open', <ZulCarouselFulgoItem benefit={benefit({})} width={TILE_WIDTH} />],
    [
      'to come',
      <ZulCarouselFulgoItem
        benefit={benefit({ DateFrom: date(1), NotAvailableLabel: 'Næste måned' })}
        width={TILE_WIDTH}
      />,
    ],
  ],
  ZulBarcodeWrapper: [
    ['a code to scan', voucher({})],
    ['a code to say', voucher({ BenefitVoucherType: 'text', VoucherId: 'LYGTE10' })],
    ['a page', voucher({ BenefitVoucherType: 'hiddenurl', VoucherId: '/pages/programme' })],
    ['for the staff', voucher({ BenefitVoucherType: 'none' })],
    ['used', voucher(used)],
  ],
  ZulBenefitsFilter: [
    [
      'scrolls by itself',
      <View style={styles.filter}>
        <ZulBenefitsFilter scrollviewWrap benefits={several} />
      </View>,
    ],
  ],
  ZulCountdown: [['white', <ZulCountdown theme="white" date={Date.now() + DAY / 2} />, 'dark']],
  GoldExclusive: [['', <GoldExclusive />]],
  BenefitFeature: [
    [
      'few letters are large',
      <BenefitFeature
        feature={{
          headline: '20%',
          subheadline: 'Fiskekajen',
          tagline: 'Hver dag',
          image: '/media/fish-and-chips.jpg',
        }}
      />,
    ],
  ],
};
