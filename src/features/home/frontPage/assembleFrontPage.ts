import { assembleInOrder } from '@/server/cache/assembleData';
import { flag, id, number, part, recordOf, text } from '@/server/records/readers';

import type { CampaignWire, FrontpageDiamondWire, InAppExperienceWire } from './frontPageWire';

export const readCampaign = recordOf<CampaignWire>()({
  id: id('Id'),
  hint: text('Hint'),
  title: text('Title'),
  subtitle: text('SubTitle'),
  image: text('Image'),
  /** An app link or a web address. */
  link: text('Link'),
  introductionText: text('IntroductionText'),
  location: text('Location'),
  mainText: text('MainText'),
  buttonText: text('ButtonText'),
  hideButton: flag('HideButton'),
  sortOrder: number('SortOrder', 0),
});

/** A campaign of the park, shown as a card in the home tab and on its own page. */
export type FrontPageCampaign = ReturnType<typeof readCampaign>;

export const readExperience = recordOf<InAppExperienceWire>()({
  id: id('Id'),
  title: text('Title'),
  image: text('Image'),
  link: text('Link'),
  icon: text('Icon'),
  /** A page to show before opening the link. */
  intro: part('IntroScene', readCampaign),
});

/** A picture tile that opens another part of the app. */
export type InAppExperience = ReturnType<typeof readExperience>;

export const readDiamond = recordOf<FrontpageDiamondWire>()({
  id: id('Id'),
  type: text('TypeText'),
  title: text('Title'),
  icon: text('Icon'),
  link: text('Link'),
  showNewLabel: flag('ShowNewLabel', false),
  newLabelText: text('NewLabelText'),
});

/** A shortcut tile in the header of the home tab. */
export type FrontpageDiamond = ReturnType<typeof readDiamond>;

export const assembleFrontPageCampaigns = assembleInOrder(readCampaign);
export const assembleInAppExperiences = assembleInOrder((wire: InAppExperienceWire) => {
  const { Id, IntroScene } = wire;
  // An intro without an id gets that of its tile.
  const IntroWithId = IntroScene && { ...IntroScene, Id: IntroScene.Id || Id };
  const experience = readExperience({ ...wire, IntroScene: IntroWithId });
  const { intro, image, link } = experience;
  return intro ? { ...experience, intro: { image, link, ...intro } } : experience;
});
export const assembleFrontpageDiamonds = assembleInOrder(readDiamond);
