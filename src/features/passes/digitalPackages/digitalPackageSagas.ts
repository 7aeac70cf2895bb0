import { call, delay, put } from 'typed-redux-saga';

import { takeEvery, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerBriefly } from '@/core/sagas/showSpinnerBriefly';
import { LOAD_FINISHED, type LoadFinished } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { isTimeSinceTypeQuantity } from '@/core/time/dates';
import { loadRecord, type ServerRecord } from '@/server/requests/serverRecord';
import { askController, explainFailure, isWithoutLogin } from '@/server/requests/serverRequests';

import { assembleDigitalPackage } from './assembleDigitalPackage';
import type { filterDigitalPackages, getDigitalPackageDetails } from './digitalPackageActions';
import {
  addDigitalPackage,
  digitalPackageMissing,
  digitalPackageNotUpdated,
  digitalPackageSelector,
  setPersisentDigitalPackages,
  updatingDigitalPacakge,
} from './digitalPackagesSlice';
import type { PackageReplyWire, PackageWire } from './digitalPackageWire';

/** Also saves the package on the phone, to show it at once and without a connection. */
function* keepPackage(wire: PackageWire) {
  const entry = assembleDigitalPackage(wire);
  const { visualId } = entry.digitalPackage;
  const stored = persistentStorage.digitalPackages.get() ?? [];
  const others = stored.filter(({ digitalPackage }) => digitalPackage.visualId !== visualId);
  yield* call(persistentStorage.digitalPackages.set, [...others, entry]);
  yield* put(addDigitalPackage(entry));
}

const packageRecord = (visualId: string): ServerRecord<PackageReplyWire> => ({
  name: `package ${visualId}`,
  ask: (options) =>
    askController<PackageReplyWire>(
      '/mitvelora/MitVuruzaZivTickets/GetPackageDetails',
      { VisualId: visualId },
      { ...options, silentErrors: true },
    ),
  *keep({ Package }) {
    if (!Package) return false;
    yield* call(keepPackage, Package);
    return true;
  },
});

function* digitalPackageDetails({ visualId }: ReturnType<typeof getDigitalPackageDetails>) {
  const known = yield* appSelect((state) => digitalPackageSelector.getPackage(state, visualId));
  if (known && !isTimeSinceTypeQuantity(known.lastUpdated, 'second', 15)) return;
  yield* put(updatingDigitalPacakge(visualId));
  function* load() {
    const answer = yield* call(loadRecord, packageRecord(visualId));
    if (answer.ok || isWithoutLogin(answer)) return;
    if (!known) yield* put(digitalPackageMissing(visualId));
    // Without a connection there is no alert, because it would cover the code on the screen.
    if (answer.why === 'refused') yield* call(explainFailure, answer);
  }
  try {
    if (known) yield* call(load);
    else yield* call(showSpinnerBriefly, `DigitalPackage-${visualId}`, load);
  } finally {
    yield* put(digitalPackageNotUpdated(visualId));
  }
}

/** Deletes packages that the member no longer has. The store follows at the next load. */
function* setPersistentPackages({ visualIds }: ReturnType<typeof filterDigitalPackages>) {
  yield* delay(0);
  const stored = persistentStorage.digitalPackages.get() ?? [];
  const held = stored.filter(({ digitalPackage }) => visualIds.includes(digitalPackage.visualId));
  yield* call(persistentStorage.digitalPackages.set, held);
}

function* showPersistentPackages() {
  const stored = persistentStorage.digitalPackages.get();
  if (stored) yield* put(setPersisentDigitalPackages(stored));
}

export const digitalPackageSagas: SagaGroup = () => [
  takeEvery('GET_DIGITAL_PACKAGE_DETAILS', digitalPackageDetails),
  takeEvery('FILTER_DIGITAL_PACKAGE_PERSISTENT', setPersistentPackages),
  takeEvery<LoadFinished>(LOAD_FINISHED, showPersistentPackages),
];
