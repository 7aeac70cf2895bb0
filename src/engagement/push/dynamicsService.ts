import { buildValues } from '@/core/config/buildConfig';
import { crashReporting } from '@/platform/crashReporting';

/** Where the service takes what, behind the organisation's own address. */
const pages = {
  device: (contactId: string) =>
    `apps/${buildValues.DYNAMICS_APPLICATION_ID}/devices/${encodeURIComponent(contactId)}`,
  tracking: (trackingId: string) => `event/trackings/${encodeURIComponent(trackingId)}`,
};

/** Nothing in a build without the service. */
export async function postToDynamics(page: keyof typeof pages, id: string, body: object) {
  const { DYNAMICS_HOST: host, DYNAMICS_ORGANIZATION_ID: organization } = buildValues;
  if (!host) return undefined;
  return fetch(`${host}/api/v1.0/orgs/${organization}/pushchannel/${pages[page](id)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
}

/** No visitor has to hear of a failure of marketing. */
export async function attempt(name: string, step: () => Promise<void>) {
  try {
    await step();
  } catch (error) {
    const known = error instanceof Error ? error : new Error(String(error));
    console.log(name, known.message);
    crashReporting.recordError(known, name);
  }
}
