import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';

import { EditorForm } from './EditorForm';
import { editProfilePasswordRequest } from './editProfileActions';

const bothPasswords = ['Password', 'NewPassword'] as const;
/**
 * Members who log in with Facebook or Apple have no password yet, so only the new one is asked for.
 */
const onlyNewPassword = ['NewPassword'] as const;

export function EditProfilePasswordScene() {
  const dispatch = useAppDispatch();
  const hasPassword = useAppSelector(mitVeloraSelector.hasPassword);
  return (
    <EditorForm
      titleId="MitVeloraEditProfilePasswordInfo"
      startValues={{ Password: '', NewPassword: '' }}
      fields={hasPassword ? bothPasswords : onlyNewPassword}
      onSave={(values) => dispatch(editProfilePasswordRequest(values))}
    />
  );
}
