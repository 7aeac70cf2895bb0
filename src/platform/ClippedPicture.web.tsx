import type { ClippedPictureType } from './ClippedPicture.types';
import { ImgElement } from './ImgElement.web';

/** Uses CSS: the SVG package would make the page much larger. */
export const ClippedPicture: ClippedPictureType = ({
  source,
  path,
  width,
  height,
  pictureHeight,
  color,
}) => (
  <div
    style={{ position: 'relative', width, height, clipPath: `path("${path}")`, background: color }}
  >
    <ImgElement
      src={typeof source === 'string' ? source : (source as { uri?: string }).uri}
      style={{ height: pictureHeight, objectFit: 'cover' }}
    />
  </div>
);
