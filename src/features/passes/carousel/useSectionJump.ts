import { useEffect } from 'react';

import type { HubContentProps } from '@/features/account/hub/hubContent';

/** Calls `show` when a link wants to open one of the sections in `parts`. */
export function useSectionJump<Part extends string>(
  { sectionToShowId, onSectionShown }: HubContentProps,
  parts: readonly Part[],
  show: (part: Part) => void,
) {
  const part = parts.find((known) => known === sectionToShowId);
  useEffect(() => {
    if (!part) return;
    show(part);
    onSectionShown();
    // Run once per link, not when the functions change.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [part]);
}
