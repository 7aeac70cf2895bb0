import type { DecodeEntities } from './decodeEntities.types';

/** A browser knows all entities itself. Inside a text area it takes tags for text and runs nothing. */
export const decodeEntities: DecodeEntities = (text) => {
  const field = document.createElement('textarea');
  field.innerHTML = text;
  return field.textContent;
};
