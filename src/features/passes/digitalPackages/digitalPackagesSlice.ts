import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type {
  DigitalPackage,
  DigitalPackageDetail,
  StoredDigitalPackage,
} from './assembleDigitalPackage';

const initialState = {
  digitalPackages: [] as DigitalPackage[],
  /** The parts of all packages. */
  packageDetails: [] as DigitalPackageDetail[],
  /** The numbers of packages whose parts could not be loaded. */
  missing: [] as string[],
};

const findPackage = (
  { digitalPackages }: Pick<typeof initialState, 'digitalPackages'>,
  id: string,
) => digitalPackages.find(({ visualId }) => visualId === id);

const slice = createSlice({
  name: 'digitalPackages',
  initialState,
  reducers: {
    updatingDigitalPacakge: (state, { payload }: PayloadAction<string>) => {
      const known = findPackage(state, payload);
      if (known) known.updating = true;
      state.missing = state.missing.filter((visualId) => visualId !== payload);
    },
    /** The refresh has ended. */
    digitalPackageNotUpdated: (state, { payload }: PayloadAction<string>) => {
      const known = findPackage(state, payload);
      if (known) known.updating = false;
    },
    digitalPackageMissing: (state, { payload }: PayloadAction<string>) => {
      state.missing.push(payload);
    },
    addDigitalPackage: (state, { payload }: PayloadAction<StoredDigitalPackage>) => {
      const { digitalPackage, packageDetails } = payload;
      const isOther = ({ visualId }: { visualId: string }) => visualId !== digitalPackage.visualId;
      state.digitalPackages = [...state.digitalPackages.filter(isOther), digitalPackage];
      state.packageDetails = [...state.packageDetails.filter(isOther), ...packageDetails];
    },
    setPersisentDigitalPackages: (_, { payload }: PayloadAction<StoredDigitalPackage[]>) => ({
      digitalPackages: payload.map(({ digitalPackage }) => digitalPackage),
      packageDetails: payload.flatMap(({ packageDetails }) => packageDetails),
      missing: [],
    }),
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const digitalPackagesReducer = slice.reducer;
export const {
  updatingDigitalPacakge,
  digitalPackageNotUpdated,
  digitalPackageMissing,
  addDigitalPackage,
  setPersisentDigitalPackages,
} = slice.actions;

const getPackageDetails = createAppSelector(
  [
    ({ digitalPackages }: AppState) => digitalPackages.packageDetails,
    (_: AppState, visualId: string) => visualId,
  ],
  (parts, visualId) => parts.filter((part) => part.visualId === visualId),
);

export const digitalPackageSelector = {
  getPackage: ({ digitalPackages }: AppState, visualId: string) =>
    findPackage(digitalPackages, visualId),
  getPackageDetails,
  isMissing: ({ digitalPackages }: AppState, visualId: string) =>
    digitalPackages.missing.includes(visualId),
};
