import { persistentStorage } from '@/core/storage/persistentStorage';
import type { ProfilePass } from '@/features/account/profile/assembleProfile';
import { getCardServerUrl, getServerUrl } from '@/server/requests/serverApi';

import type { PassInfo } from './assemblePassInfos';
import type { RegisteredPass } from './assembleRegisteredPasses';

/** What a card was made from; a card that only the phone knows lacks most of it. */
export type SourcePass = Partial<ProfilePass> & { visualId: string };

const ownBarcode = ({ token = '' }: RegisteredPass) => {
  const deviceId = persistentStorage.deviceId.get() ?? '';
  const query = `token=${encodeURIComponent(token)}&deviceId=${encodeURIComponent(deviceId)}`;
  return `${getCardServerUrl()}/layouts/app/barcode.ashx?${query}`;
};

const fromProfile = (pass: ProfilePass) => ({
  isOldPassType: pass.isOldPassType,
  isCancelled: pass.isCancelled,
  isExpired: pass.isExpired,
  imageUrl: `${getServerUrl()}${pass.imageUrl ?? ''}`,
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
  imageUrl: ownBarcode(pass),
  name: `${pass.firstName ?? ''} ${pass.lastName ?? ''}`,
  isPrimary: false,
  canRemove: true,
  activateLink: undefined,
  renewLink: undefined,
});

const assemble = (pass: SourcePass, own: ReturnType<typeof fromProfile>) => ({
  ...own,
  /** Held in the member's account. */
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

/** One season card as every screen sees it. `imageUrl` is its barcode. */
export type CommonPass = ReturnType<typeof assemble>;

export const toCommonPass = {
  fromProfile: (pass: ProfilePass): CommonPass => assemble(pass, fromProfile(pass)),
  fromPhone: (pass: RegisteredPass): CommonPass => assemble(pass, fromPhone(pass)),
};

/** A member sees the cards of the account; anybody else those that the phone knows. */
export const getPassesAsCommonType = (
  profilePasses: readonly ProfilePass[] | null | undefined,
  registeredPasses: readonly RegisteredPass[] | null | undefined,
  isLoggedIn: boolean,
): CommonPass[] =>
  isLoggedIn
    ? (profilePasses ?? []).map(toCommonPass.fromProfile)
    : (registeredPasses ?? []).filter(({ kind }) => kind).map(toCommonPass.fromPhone);

/** Gives each card some of its kind's page. A card of a kind that has no page is shown nowhere. */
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
