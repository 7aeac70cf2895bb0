import { buildValues } from '@/core/config/buildConfig';
import { crashReporting } from '@/platform/crashReporting';

/** Paths of the service, after the address of the organisation. */
const pages = {
  device: (contactId: string) =>
    `apps/${buildValues.DYNAMICS_APPLICATION_ID}/devices/${encodeURIComponent(contactId)}`,
  tracking: (trackingId: string) => `event/trackings/${encodeURIComponent(trackingId)}`,
};

/** Returns undefined in a build without the service. */
export async function postToDynamics(page: keyof typeof pages, id: string, body: object) {
  const { DYNAMICS_HOST: host, DYNAMICS_ORGANIZATION_ID: organization } = buildValues;
  if (!host) return undefined;
  return fetch(`${host}/api/v1.0/orgs/${organization}/pushchannel/${pages[page](id)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
}

/** Runs a step and reports its error. The visitor sees nothing of it. */
export async function runAndReport(name: string, step: () => Promise<void>) {
  try {
    await step();
  } catch (error) {
    console.log(name, error);
    crashReporting.recordError(error, name);
  }
}
