/** The name of the tour pass upgrade in analytics. */
export const UPGRADE_INFO = 'HQF3 Upgrade Varira';
