import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';

import { EditorForm } from './EditorForm';
import { editProfilePasswordRequest } from './editProfileActions';

const change = ['Password', 'NewPassword'] as const;
/** Who logs in with another service has none yet. */
const first = ['NewPassword'] as const;

export function EditProfilePasswordScene() {
  const dispatch = useAppDispatch();
  const hasPassword = useAppSelector(mitVeloraSelector.hasPassword);
  return (
    <EditorForm
      titleId="MitVeloraEditProfilePasswordInfo"
      startValues={{ Password: '', NewPassword: '' }}
      fields={hasPassword ? change : first}
      onSave={(values) => dispatch(editProfilePasswordRequest(values))}
    />
  );
}
