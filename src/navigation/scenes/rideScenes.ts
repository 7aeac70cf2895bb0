import { byId, scene } from './sceneFactory';

export const rideScenes = {
  getRideBuyTicketScene: scene('RIDE_BUY_TICKET_SCENE', byId),
  getRideDetailsScene: scene('RIDE_DETAILS_SCENE', byId),
  getRideListScene: scene('RIDE_LIST_SCENE'),
  getRideQRScan: scene('RIDE_QR_SCAN'),
};
