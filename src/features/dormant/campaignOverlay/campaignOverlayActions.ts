/** Shows the member's campaign benefits, unless they have been shown since the newest one came. */
export const showCampaignOverlayOnce = () => ({ type: 'SHOW_CAMPAIGN_OVERLAY_ONCE' as const });
