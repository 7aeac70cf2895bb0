import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

/** Props for the content of a category. */
export type HubContentProps = {
  /** The section that a link wants to open. */
  sectionToShowId?: MitVeloraSection;
  /** Call it once the section is visible, so that it opens only once. */
  onSectionShown: () => void;
};
