import '@/platform/sharedParts';

// Use the network while a slow phone still runs the rest of the first script. If a request fails,
// it is repeated when the screen needs it.
import('@/features/home/scene/HomeScene').catch(() => {});

/** An `Image` would start to load only after the first script has ended. */
const picture = document.createElement('link');
picture.rel = 'preload';
picture.as = 'image';
// eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro packages a picture where it is required.
picture.href = require('@/img/bg/night.webp');
document.head.append(picture);
