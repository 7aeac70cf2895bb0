import { call, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { LoyaltyDataWire } from '@/features/zul/benefits/loyaltyWire';
import type { AppDataWire } from '@/server/cache/appDataWire';
import { chooseLists, dataSource, noteServerTimes } from '@/server/cache/bulkData';
import type { DataGroup } from '@/server/cache/dataGroup';
import type { DataType } from '@/server/cache/dataType';
import { getCardServerUrl } from '@/server/requests/serverApi';
import { handleControllerRequest, handleRequest } from '@/server/requests/serverRequests';

import { dataTypes } from './dataTypes';
import { askForRegisteredPasses } from './registeredPasses';
import { keepVersionSettings } from './versionSettings';

type Steps<Reply> = { silentErrors: true; success: (reply: Reply) => SagaGenerator<void> };

const single = <Reply>(
  type: DataType<Reply>,
  send: (steps: Steps<Reply>) => SagaGenerator<unknown>,
): DataGroup => ({
  types: [type],
  request: ({ receive }) =>
    send({ silentErrors: true, success: (reply) => receive({ [type.name]: reply }) }),
});

type ListSteps = {
  onAsk?: (query: { dataTypes?: string }) => void;
  onReply?: (reply: AppDataWire) => void;
  onFailure?: () => void;
};

const lists = (types: DataType[], { onAsk, onReply, onFailure }: ListSteps = {}): DataGroup => ({
  types,
  *request({ due, flags, inFull, receive }) {
    const { asked, query } = chooseLists(types, due, flags, inFull);
    const source = dataSource();
    onAsk?.(query);
    yield* handleControllerRequest<AppDataWire>('/AppShop/AppData/GetData', 'get', query, {
      silentErrors: true,
      outlivesLogin: true,
      *success(reply) {
        // The visitor has changed the language meanwhile: these texts belong to the other one.
        if (source !== dataSource()) return;
        onReply?.(reply);
        yield* call(receive, reply);
        noteServerTimes(asked, reply);
      },
      failure: onFailure,
    });
  },
});

let isFirstReply = true;

function readMainReply(reply: AppDataWire) {
  const mustBeSound = isFirstReply;
  isFirstReply = false;
  if (mustBeSound && reply.error) throw new Error('ERROR WHILE LOADING');
  const settings = reply.settings?.Data[0];
  if (settings) keepVersionSettings(settings);
}

const { events, notification, profile, registeredpass, zulBenefits, ...mainLists } = dataTypes;
const { lastUpdatedApp, pushNotificationToken, reloadOnStartup } = persistentStorage;

/** In the order in which a data run starts them. */
export const dataGroups = {
  registeredPasses: single(registeredpass, (steps) =>
    handleRequest(`${getCardServerUrl()}/layouts/app/Pass.ashx`, 'post', {
      ...askForRegisteredPasses(),
      ...steps,
    }),
  ),
  device: single(notification, (steps) =>
    handleRequest('/layouts/app/Device.ashx', 'get', {
      query: { func: 'setdeviceinfo', pushtoken: pushNotificationToken.get() },
      ...steps,
    }),
  ),
  profile: single(profile, (steps) =>
    handleControllerRequest<{ Profile?: ProfileWire }>(
      '/MitVelora/AccountApp/GetProfile',
      'post',
      {},
      steps,
    ),
  ),
  loyalty: single(zulBenefits, (steps) =>
    handleControllerRequest<LoyaltyDataWire>(
      '/AppShop/AppZulBenefit/GetLoyaltyData',
      'post',
      {},
      steps,
    ),
  ),
  main: lists(Object.values(mainLists), {
    onAsk: ({ dataTypes: named }) => {
      if (!named) lastUpdatedApp.set(Date.now());
    },
    onReply: readMainReply,
    onFailure: () => reloadOnStartup.set(true),
  }),
  events: lists([events]),
} satisfies Record<string, DataGroup>;

export type DataGroupName = keyof typeof dataGroups;
