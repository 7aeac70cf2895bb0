import { persistentStorage } from '@/core/storage/persistentStorage';
import type { ProfilePass } from '@/features/member/profile/assembleProfile';
import { getCardServerUrl, getServerUrl } from '@/server/requests/serverApi';

import type { PassInfo } from './assemblePassInfos';
import type { RegisteredPass } from './assembleRegisteredPasses';

/** The original record. Cards registered only on the phone have few of these fields. */
export type SourcePass = Partial<ProfilePass> & { visualId: string };

const phoneBarcodeUrl = ({ token = '' }: RegisteredPass) => {
  const deviceId = persistentStorage.deviceId.get() ?? '';
  const query = `token=${encodeURIComponent(token)}&deviceId=${encodeURIComponent(deviceId)}`;
  return `${getCardServerUrl()}/layouts/app/barcode.ashx?${query}`;
};

const fromProfile = (pass: ProfilePass) => ({
  isOldPassType: pass.isOldPassType,
  isCancelled: pass.isCancelled,
  isExpired: pass.isExpired,
  imageUrl: pass.imageUrl && `${getServerUrl()}${pass.imageUrl}`,
  name: pass.name,
  isPrimary: pass.isPrimary,
  canRemove: pass.canRemove,
  activateLink: pass.activateLink,
  renewLink: pass.renewLink,
});

const fromPhone = (pass: RegisteredPass): ReturnType<typeof fromProfile> => ({
  isOldPassType: undefined,
  isCancelled: undefined,
  isExpired: undefined,
  imageUrl: phoneBarcodeUrl(pass),
  name: `${pass.firstName ?? ''} ${pass.lastName ?? ''}`,
  isPrimary: false,
  canRemove: true,
  activateLink: undefined,
  renewLink: undefined,
});

const assemble = (pass: SourcePass, own: ReturnType<typeof fromProfile>) => ({
  ...own,
  /** The card is in the member's account. */
  isMitVelora: Boolean(pass.isMitVelora),
  visualId: pass.visualId,
  kind: pass.kind,
  email: pass.email,
  validUntil: pass.validUntil,
  /** The member is its holder. */
  isMyPass: Boolean(pass.isMyPass),
  isOwn: Boolean(pass.isOwn),
  pass,
});

/** A season card from the account or the phone, in one format. `imageUrl` is its barcode. */
export type CommonPass = ReturnType<typeof assemble>;

export const toCommonPass = {
  fromProfile: (pass: ProfilePass): CommonPass => assemble(pass, fromProfile(pass)),
  fromPhone: (pass: RegisteredPass): CommonPass => assemble(pass, fromPhone(pass)),
};

/** The cards of the account, or those registered on the phone if the user is not logged in. */
export const getPassesAsCommonType = (
  profilePasses: readonly ProfilePass[] | null | undefined,
  registeredPasses: readonly RegisteredPass[] | null | undefined,
  isLoggedIn: boolean,
): CommonPass[] =>
  isLoggedIn
    ? (profilePasses ?? []).map(toCommonPass.fromProfile)
    : (registeredPasses ?? []).filter(({ kind }) => kind).map(toCommonPass.fromPhone);

/** Adds fields from the info page of each card's kind. Drops cards whose kind has no page. */
export const passesMergePropsFromInfo = <
  Pass extends { kind?: string },
  Name extends keyof PassInfo,
>(
  passes: readonly Pass[],
  infos: readonly PassInfo[],
  names: readonly Name[],
): (Pass & Pick<PassInfo, Name>)[] =>
  passes.flatMap((pass) => {
    const info = infos.find(({ kind }) => kind === pass.kind);
    if (!info) {
      console.log('Failed passesMergePropsFromInfo step: found no info');
      return [];
    }
    const taken = Object.fromEntries(names.map((name) => [name, info[name]]));
    return [{ ...pass, ...(taken as Pick<PassInfo, Name>) }];
  });
