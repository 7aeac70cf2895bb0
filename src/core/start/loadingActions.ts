/** Actions that load server data. A change of the language or the environment reloads all of it. */
const LoadingSagaActionTypes = {
  STARTUP_REQUEST: 'STARTUP_REQUEST',
  LOAD_REQUEST: 'LOAD_REQUEST',
  SWITCH_LANGUAGE_REQUEST: 'SWITCH_LANGUAGE_REQUEST',
  SWITCH_ENVIRONMENT_REQUEST: 'SWITCH_ENVIRONMENT_REQUEST',
  LOAD_FINISHED: 'LOAD_FINISHED',
} as const;

export const { LOAD_FINISHED } = LoadingSagaActionTypes;
export type LoadFinished = { type: typeof LOAD_FINISHED };

export const startupRequest = () => ({ type: LoadingSagaActionTypes.STARTUP_REQUEST });
export const loadRequest = () => ({ type: LoadingSagaActionTypes.LOAD_REQUEST });
export const switchLanguageRequest = () => ({
  type: LoadingSagaActionTypes.SWITCH_LANGUAGE_REQUEST,
});
export const switchEnvironmentRequest = () => ({
  type: LoadingSagaActionTypes.SWITCH_ENVIRONMENT_REQUEST,
});
