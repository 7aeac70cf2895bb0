import type { MitVeloraSection } from '@/navigation/scenes/sceneParams';

/** What the hub hands the category that it shows. */
export type HubContentProps = {
  /** The part of the category that a link asked for. */
  sectionToShowId?: MitVeloraSection;
  /** Tells the hub that the part is shown: the wish is served once. */
  onSectionShown: () => void;
};
