import { useEffect } from 'react';

import type { HubContentProps } from './hubContent';

/**
 * Shows the part of a category that a link asked for. `parts` are the sections that the category
 * knows; one that has nothing to show may be among them, and `show` decides.
 */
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
    // Once for each wish, whatever the functions are by then.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [part]);
}
