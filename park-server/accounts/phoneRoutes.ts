import { json } from '../answers';
import type { Route } from '../routes';

const devicePage: Route = ({ park, query }) => {
  const token = query.get('pushtoken');
  if (query.get('func') !== 'setdeviceinfo') return json({ Succeeded: false }, 400);
  if (token) park.phones.pushTokens.push(token);
  return json({ Succeeded: true });
};

/** Handlers that answer bare records, without the envelope of the controllers. */
export const phoneRoutes: Record<string, Route> = {
  'GET /layouts/app/Device.ashx': devicePage,
};
