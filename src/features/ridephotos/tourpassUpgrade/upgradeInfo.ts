/** How tracking names the upgrade of a tour pass. */
export const UPGRADE_INFO = 'HQF3 Upgrade Varira';
