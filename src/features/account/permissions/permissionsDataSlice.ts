import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';

import type { PermissionData } from './assemblePermissionsData';

/** The consents that the park asks for. The profile contains which ones the member has given. */
const slice = createSlice({
  name: 'permissionsData',
  initialState: { permissions: [] as PermissionData[] },
  reducers: {
    setPermissionsData: (state, { payload }: PayloadAction<PermissionData[]>) => {
      state.permissions = payload;
    },
  },
});

export const permissionsDataReducer = slice.reducer;
export const { setPermissionsData } = slice.actions;

export const permissionsDataSelector = {
  permissions: (state: AppState) => state.permissionsData.permissions,
};
