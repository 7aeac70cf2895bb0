import { useEffect } from 'react';

import { trackingServices } from '@/engagement/tracking/trackingServices';
import { reportWithPlace } from '@/features/park/area/parkLocation';

/** Reports that the visitor sees a ride that can be bought. */
export const useUpsaleImpression = (title: string | undefined, isMap: boolean) =>
  useEffect(() => {
    if (!title) return;
    reportWithPlace((inVelora) => trackingServices.trackUpsaleImpression(title, inVelora, isMap));
  }, [title, isMap]);
