import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { RidePhoto, ScannedTourPass } from './photos/assembleRidePhotos';
import { photoVersion } from './photos/ridePhotoHelpers';

type State = {
  /** Sorted by time, latest first. */
  ridePhotos: RidePhoto[];
  tourPasses: ScannedTourPass[];
  tourPassScanLegit: boolean;
  tourPassScanError: string;
  photoScanLegit: boolean;
  /** The server's reason. Empty if the code is not a photo code. */
  photoScanError: string;
  /** Code of the photo, if the last update added or unlocked exactly one. */
  newRidePhotoId: string | null;
};

const initialState: State = {
  ridePhotos: [],
  tourPasses: [],
  tourPassScanLegit: true,
  tourPassScanError: '',
  photoScanLegit: true,
  photoScanError: '',
  newRidePhotoId: null,
};

/** Result of the last scan. */
export type ScanVerdict = { isLegit: boolean; error: string };

const slice = createSlice({
  name: 'ridePhotos',
  initialState,
  reducers: {
    resetRidePhotos: () => initialState,
    setRidePhotos: (state, { payload }: PayloadAction<RidePhoto[]>) => {
      const known = state.ridePhotos.map(photoVersion);
      const added = payload.filter((photo) => !known.includes(photoVersion(photo)));
      state.newRidePhotoId = (added.length === 1 && added[0]?.imageCode) || null;
      state.ridePhotos = [...payload].sort((a, b) => (b.takenAt ?? 0) - (a.takenAt ?? 0));
    },
    setRidePhotosTourPasses: (state, { payload }: PayloadAction<ScannedTourPass[]>) => {
      state.tourPasses = payload;
    },
    setRidePhotosTourPassScanLegit: (state, { payload }: PayloadAction<ScanVerdict>) => {
      state.tourPassScanLegit = payload.isLegit;
      state.tourPassScanError = payload.error;
    },
    setRidePhotosPhotoScanLegit: (state, { payload }: PayloadAction<ScanVerdict>) => {
      state.photoScanLegit = payload.isLegit;
      state.photoScanError = payload.error;
    },
    resetRidePhotoScanError: (state) => {
      state.photoScanLegit = true;
      state.photoScanError = '';
    },
  },
  extraReducers: (builder) => void builder.addCase(memberLeft, () => initialState),
});

export const ridePhotosReducer = slice.reducer;
export const {
  resetRidePhotos,
  setRidePhotos,
  setRidePhotosTourPasses,
  setRidePhotosTourPassScanLegit,
  setRidePhotosPhotoScanLegit,
  resetRidePhotoScanError,
} = slice.actions;

const ridePhotos = (state: AppState) => state.ridePhotos.ridePhotos;

export const ridePhotosSelector = {
  tourPassScanLegit: (state: AppState) => state.ridePhotos.tourPassScanLegit,
  tourPassScanError: (state: AppState) => state.ridePhotos.tourPassScanError,
  photoScanLegit: (state: AppState) => state.ridePhotos.photoScanLegit,
  photoScanError: (state: AppState) => state.ridePhotos.photoScanError,
  ridePhotos,
  tourPasses: (state: AppState) => state.ridePhotos.tourPasses,
  /** Index of the photo that was just added or unlocked, or 0. */
  newRidePhotoIndex: createAppSelector(
    [(state) => state.ridePhotos.newRidePhotoId, ridePhotos],
    (id, photos) =>
      id === null
        ? 0
        : Math.max(
            photos.findIndex(({ imageCode }) => imageCode === id),
            0,
          ),
  ),
};
