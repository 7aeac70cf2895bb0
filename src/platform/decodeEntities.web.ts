import type { DecodeEntities } from './decodeEntities.types';

/** Lets the browser decode the entities. In a text area, tags are only text and no script runs. */
export const decodeEntities: DecodeEntities = (text) => {
  const field = document.createElement('textarea');
  field.innerHTML = text;
  return field.textContent;
};
