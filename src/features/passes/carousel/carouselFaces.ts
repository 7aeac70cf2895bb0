import type { ComponentType } from 'react';

import { AddPassCarouselItem } from '@/features/passes/cards/AddPassCarouselItem';
import { PassCarouselAddUserItem } from '@/features/passes/cards/PassCarouselAddUserItem';
import { PassCarouselItem } from '@/features/passes/cards/PassCarouselItem';
import { AddSingleRideCarouselItem } from '@/features/passes/tickets/AddSingleRideCarouselItem';
import { TicketCarouselItem } from '@/features/passes/tickets/TicketCarouselItem';

import type { CarouselItem, CarouselItems } from './carouselItems';
import { PASS_OVERLAY_PASS_HEIGHT, PASS_OVERLAY_TICKET_HEIGHT } from './carouselSizes';
import type { FaceProps } from './faceProps';

type FaceRow<Item extends CarouselItem = CarouselItem> = {
  Face: ComponentType<FaceProps<Item>>;
  height: number;
};

/** Component and height in points for each type of item. The first matching flag is used. */
const faces: { [Flag in keyof CarouselItems]?: FaceRow<CarouselItems[Flag]> } = {
  isNewPass: { Face: PassCarouselAddUserItem, height: PASS_OVERLAY_PASS_HEIGHT },
  isPass: { Face: PassCarouselItem, height: PASS_OVERLAY_PASS_HEIGHT },
  isTicket: { Face: TicketCarouselItem, height: PASS_OVERLAY_TICKET_HEIGHT },
  isAddSingleRide: { Face: AddSingleRideCarouselItem, height: PASS_OVERLAY_TICKET_HEIGHT },
  isAddPass: { Face: AddPassCarouselItem, height: PASS_OVERLAY_PASS_HEIGHT },
};

export const findFace = (item: CarouselItem): FaceRow | undefined =>
  Object.entries(faces).find(([flag]) => flag in item)?.[1] as FaceRow | undefined;
