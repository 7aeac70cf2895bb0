import { useState } from 'react';

import { toFieldName } from './fieldRules';

/**
 * Which field of a form is typed in, for its `InputError`:
 *
 *   const [focus, focusHandlers] = useFocusedField();
 *   <ControlledInput {...focusHandlers} … />
 */
export function useFocusedField() {
  const [focus, setFocus] = useState('');
  const [handlers] = useState(() => ({
    onFocus: (inputId: string) => setFocus(toFieldName(inputId)),
    onBlur: () => setFocus(''),
  }));
  return [focus, handlers] as const;
}
