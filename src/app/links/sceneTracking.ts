import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackScreen } from '@/engagement/tracking/facebookServices';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { locationSelector } from '@/features/park/places/locationSlice';
import { getHeaderTitleForLocation } from '@/features/park/places/placeKinds';
import { navigationService } from '@/navigation/navigationService';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';

type TitleLookup = (state: AppState, config: SceneConfig) => string | undefined;

/** Finds the text id of titles that depend on a record in the store. */
const titleLookups: Record<NonNullable<SceneConfig['titleLookupType']>, TitleLookup> = {
  location: (state, { data }) => {
    const id = data && 'pageId' in data ? data.pageId : '';
    const location = locationSelector.location(state, id);
    return location && getHeaderTitleForLocation(location);
  },
};

function getTitle(state: AppState, config: SceneConfig): string {
  const { titleId, titleLookupType } = config;
  const found = titleLookupType && titleLookups[titleLookupType](state, config);
  return textSelector.getText(state)((found ?? titleId) as TextId);
}

/** Reports an opened screen to tracking, with its key and title. */
export function* trackOpenedScreen(config: SceneConfig, pageType?: string) {
  const title = yield* appSelect((state) => getTitle(state, config));
  const { key, data = {} } = config;
  trackScreen(title || key);
  const pageCategory = navigationService.getCurrentRoute().name;
  const name = title ? `${key} - ${title}` : key;
  trackingServices.trackScene(name, { ...config, data, pageCategory, pageType });
}

/** Reports the first screen, which is opened without a link. */
export function trackStartScreen() {
  const { key } = scenes.getHomeScene();
  trackScreen(key);
  trackingServices.trackScene(key, { pageCategory: key });
}
