import { call, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import type { ProfileWire } from '@/features/member/profile/profileWire';
import type { LoyaltyDataWire } from '@/features/zul/benefits/loyaltyWire';
import type { AppDataWire } from '@/server/cache/appDataWire';
import { chooseLists, noteServerTimes } from '@/server/cache/bulkData';
import type { DataGroup } from '@/server/cache/dataGroup';
import type { DataType } from '@/server/cache/dataType';
import { thisRun } from '@/server/cache/thisRun';
import { dataSource, getCardServerUrl } from '@/server/requests/serverApi';
import { askController, handleRequest, isWithoutLogin } from '@/server/requests/serverRequests';

import { dataTypes } from './dataTypes';
import { askForRegisteredPasses } from './registeredPasses';
import { keepVersionSettings } from './versionSettings';

const single = <Reply>(
  type: DataType<Reply>,
  send: () => SagaGenerator<Reply | undefined>,
): DataGroup => ({
  types: [type],
  *request({ receive }) {
    const reply = yield* send();
    if (reply !== undefined) yield* call(receive, { [type.name]: reply });
  },
});

/** Asks a controller about the member. Failures are not shown to the visitor. */
function* askAboutMember<Reply>(path: string): SagaGenerator<Reply | undefined> {
  const answer = yield* askController<Reply>(path, {}, { silentErrors: true });
  return answer.ok ? answer.data : undefined;
}

type ListSteps = {
  /** Called when all lists of the group are asked for, in one request or in two. */
  onAskAll?: () => void;
  /** Returns false for a reply that counts as a failure. */
  onReply?: (reply: AppDataWire) => boolean;
  onFailure?: () => void;
};

const lists = (types: DataType[], { onAskAll, onReply, onFailure }: ListSteps = {}): DataGroup => ({
  types,
  *request({ due, flags, inFull, receive }) {
    const source = dataSource();
    const replies: { asked: DataType[]; data: AppDataWire }[] = [];
    for (const { asked, query, isWholeGroup } of chooseLists(types, due, flags, inFull)) {
      if (isWholeGroup) onAskAll?.();
      const answer = yield* askController<AppDataWire>('/AppShop/AppData/GetData', query, {
        method: 'get',
        silentErrors: true,
        outlivesLogin: true,
      });
      if (!answer.ok) return isWithoutLogin(answer) ? undefined : onFailure?.();
      // The visitor has changed the language in the meantime, so these texts are in the wrong one.
      if (source !== dataSource()) return;
      if (onReply?.(answer.data) === false) return onFailure?.();
      // Without an error, a list that is not in the reply has not changed.
      if (answer.data.error && !asked.some(({ name }) => name in answer.data)) return onFailure?.();
      replies.push({ asked, data: answer.data });
    }
    yield* call(receive, Object.assign({}, ...replies.map(({ data }) => data)) as AppDataWire);
    for (const { asked, data } of replies) {
      noteServerTimes(asked, data);
      for (const { name, lastUpdated } of asked) {
        thisRun().listsLost.delete(name);
        // The server leaves out lists that have not changed. They are up to date, too.
        if (flags.all && !(name in data)) lastUpdated.set(Date.now());
      }
    }
  },
});

function readMainReply(reply: AppDataWire) {
  const run = thisRun();
  const isFirst = !run.hasMainReply;
  run.hasMainReply = true;
  if (isFirst && reply.error) return false;
  const settings = reply.settings?.Data?.[0];
  if (settings) keepVersionSettings(settings);
  return true;
}

const { events, notification, profile, registeredpass, zulBenefits, ...mainLists } = dataTypes;
const { lastUpdatedApp, pushNotificationToken, reloadOnStartup } = persistentStorage;

/** In the order in which the requests start. */
export const dataGroups = {
  registeredPasses: single(registeredpass, () =>
    handleRequest(`${getCardServerUrl()}/layouts/app/Pass.ashx`, 'post', askForRegisteredPasses()),
  ),
  device: single(notification, function* () {
    const token = pushNotificationToken.get();
    const query = { func: 'setdeviceinfo', pushtoken: token };
    const path = '/layouts/app/Device.ashx';
    const answer = yield* handleRequest<{ Succeeded?: boolean }>(path, 'get', { query });
    return answer?.Succeeded ? token : undefined;
  }),
  profile: single(profile, () =>
    askAboutMember<{ Profile?: ProfileWire }>('/MitVelora/AccountApp/GetProfile'),
  ),
  loyalty: single(zulBenefits, () =>
    askAboutMember<LoyaltyDataWire>('/AppShop/AppZulBenefit/GetLoyaltyData'),
  ),
  main: lists(Object.values(mainLists), {
    onAskAll: () => lastUpdatedApp.set(Date.now()),
    onReply: readMainReply,
    onFailure: () => reloadOnStartup.set(true),
  }),
  events: lists([events]),
} satisfies Record<string, DataGroup>;

export type DataGroupName = keyof typeof dataGroups;
