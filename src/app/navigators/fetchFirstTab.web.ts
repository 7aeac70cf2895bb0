import '@/platform/sharedParts';

// Fetches the first tab's code while the rest of the first script still runs. A failure is no harm:
// the tab asks for it again.
import('@/features/home/scene/HomeScene').catch(() => {});
