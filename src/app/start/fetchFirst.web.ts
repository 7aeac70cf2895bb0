import '@/platform/sharedParts';

// The network has nothing else to do while a slow phone runs the rest of the first script. What fails
// is asked for again where it is needed.
import('@/features/home/scene/HomeScene').catch(() => {});

/** An `Image` would wait until that script has ended. */
const picture = document.createElement('link');
picture.rel = 'preload';
picture.as = 'image';
// eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro packages a picture where it is required.
picture.href = require('@/img/bg/night.webp');
document.head.append(picture);
