import { getCurrentLanguage } from '@/core/language/languageService';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';

type HighlightEvent = 'view' | 'impression' | 'click' | 'cta_button_click' | 'link_click';

/** Reports to the usage statistics what visitors do with a campaign. */
export const logHighlight = (
  event: HighlightEvent,
  { id, title }: FrontPageCampaign,
  details?: { highlight_index: string } | { click_url: string },
) =>
  firebaseLogEvent(`highlight_${event}`, {
    highlight_version: getCurrentLanguage() === 'da' ? 'Danish' : 'English',
    highlight_name: title,
    highlight_id: id,
    ...details,
  });
