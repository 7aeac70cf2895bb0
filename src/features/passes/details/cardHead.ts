import { BarcodeImageType, KindType } from '@/features/member/profile/profileTypes';
import type { SourcePass } from '@/features/passes/records/commonPass';
import { images, type ImageConfig } from '@/ui/images/images';

const byImageType: Partial<Record<string, ImageConfig>> = {
  [BarcodeImageType.topPassBgSilver]: images.topPassBackroundSilver,
  [BarcodeImageType.topPassBgGold]: images.topPassBackroundGold,
  [BarcodeImageType.topPassBgGreen]: images.topPassBackroundGreen,
  [BarcodeImageType.topPassBgBlue]: images.topPassBackroundBlue,
  [BarcodeImageType.topPassBgBlack]: images.topPassBackroundBlack,
  [BarcodeImageType.topPassBgBlackGold]: images.topPassBackroundBlackGold,
  [BarcodeImageType.topPassBgLightBlue]: images.topPassBackroundLightBlue,
};

const byKindType: Partial<Record<string, ImageConfig>> = {
  [KindType.SilverCard]: images.topPassBackroundSilver,
  [KindType.GoldCard]: images.topPassBackroundGold,
};

/** The picture behind the barcode on a card's page. */
export const getCardHead = ({ barcodeImageType, kindType }: SourcePass) =>
  byImageType[barcodeImageType ?? ''] ?? byKindType[kindType ?? ''] ?? images.topPassBackroundGreen;
