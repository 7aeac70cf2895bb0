import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';

import type { PassInfo, PassPriceInfo } from './assemblePassInfos';
import type { RegisteredPass } from './assembleRegisteredPasses';

const initialState = {
  /** The kinds of season card. */
  passInfos: null as PassInfo[] | null,
  priceInfos: null as PassPriceInfo[] | null,
  /** The cards registered on this phone, which work without a login. */
  registeredPasses: null as RegisteredPass[] | null,
};

const slice = createSlice({
  name: 'pass',
  initialState,
  reducers: {
    setPassInfos: (state, { payload }: PayloadAction<PassInfo[]>) => {
      state.passInfos = payload;
    },
    setPriceInfos: (state, { payload }: PayloadAction<PassPriceInfo[]>) => {
      state.priceInfos = payload;
    },
    /** Cards without a kind are saved on the phone but not shown. */
    setRegisteredPasses: (state, { payload }: PayloadAction<RegisteredPass[]>) => {
      state.registeredPasses = payload.filter(({ kind }) => kind);
    },
  },
});

export const passReducer = slice.reducer;
export const { setPassInfos, setPriceInfos, setRegisteredPasses } = slice.actions;

const noPriceInfos: PassPriceInfo[] = [];
const noRegisteredPasses: RegisteredPass[] = [];

const priceInfos = (state: AppState) => state.pass.priceInfos ?? noPriceInfos;

export const passSelector = {
  /** Each kind with its price, or -1 if unknown. */
  passInfos: createAppSelector(
    [(state: AppState) => state.pass.passInfos, priceInfos],
    (infos, prices) =>
      (infos ?? []).map((info) => ({
        ...info,
        price: prices.find(({ kind }) => kind === info.kind)?.price ?? -1,
      })),
  ),
  priceInfos,
  registeredPasses: (state: AppState) => state.pass.registeredPasses ?? noRegisteredPasses,
};
