import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { CampaignWire, FrontpageDiamondWire, InAppExperienceWire } from './frontPageWire';

const toCampaign = (wire: CampaignWire) => ({
  id: wire.Id,
  hint: wire.Hint,
  title: wire.Title,
  subtitle: wire.SubTitle,
  image: wire.Image,
  /** An app link or a web address. */
  link: wire.Link,
  introductionText: wire.IntroductionText,
  location: wire.Location,
  mainText: wire.MainText,
  buttonText: wire.ButtonText,
  hideButton: wire.HideButton,
  sortOrder: wire.SortOrder || 0,
});

/** What the park recommends: a card on the home tab and a page of its own. */
export type FrontPageCampaign = ReturnType<typeof toCampaign>;

function toExperience({ IntroScene, ...wire }: InAppExperienceWire) {
  const intro = IntroScene && toCampaign(IntroScene);
  return {
    id: wire.Id,
    title: wire.Title,
    image: wire.Image,
    link: wire.Link,
    icon: wire.Icon,
    /** A page that comes before the link. */
    intro: intro && { ...intro, link: intro.link || wire.Link },
  };
}

/** A picture tile that leads into another part of the app. */
export type InAppExperience = ReturnType<typeof toExperience>;

const toDiamond = (wire: FrontpageDiamondWire) => ({
  id: wire.Id,
  type: wire.TypeText,
  title: wire.Title,
  icon: wire.Icon,
  link: wire.Link,
  showNewLabel: Boolean(wire.ShowNewLabel),
  newLabelText: wire.NewLabelText,
});

/** A shortcut tile of the home header. */
export type FrontpageDiamond = ReturnType<typeof toDiamond>;

/** Nothing in these lists is the phone's own: every record is built anew. */
const assembleAnew =
  <Wire extends { Id: string }, Item extends { id: string }>(toItem: (wire: Wire) => Item) =>
  (answer: ListWire<Wire>) =>
    assembleData<Wire, Item>(answer, [], (_, wire) => toItem(wire));

export const assembleFrontPageCampaigns = assembleAnew(toCampaign);
export const assembleInAppExperiences = assembleAnew(toExperience);
export const assembleFrontpageDiamonds = assembleAnew(toDiamond);
