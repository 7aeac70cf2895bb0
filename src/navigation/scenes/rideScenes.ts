import { byId, holdUp, overlay, scene } from './sceneFactory';

export const rideScenes = {
  getRideBuyTicketScene: scene('RIDE_BUY_TICKET_SCENE', byId),
  getRideDetailsScene: overlay('RIDE_DETAILS_SCENE', byId),
  getRideListScene: overlay('RIDE_LIST_SCENE'),
  getRideQRScan: holdUp('RIDE_QR_SCAN'),
};
