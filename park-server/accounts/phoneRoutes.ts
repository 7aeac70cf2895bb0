/*
 * Appends what phones send, push tokens and comments on the app, to the lists in `park.phones`.
 */
import { json } from '../answers';
import type { Route } from '../routes';

import { succeed } from './controllerAnswers';

const devicePage: Route = ({ park, query }) => {
  const token = query.get('pushtoken');
  if (query.get('func') !== 'setdeviceinfo') return json({ Succeeded: false }, 400);
  // A call without a token, or with an empty one, stores nothing but still succeeds.
  if (token) park.phones.pushTokens.push(token);
  return json({ Succeeded: true });
};

export const phoneRoutes: Record<string, Route> = {
  // Answers without the envelope of the controllers.
  'GET /layouts/app/Device.ashx': devicePage,
  'POST /AppShop/AppReviews/AddAppReview': ({ park, body }) => {
    park.phones.complaints.push(String(body['Comment']));
    return succeed();
  },
};
