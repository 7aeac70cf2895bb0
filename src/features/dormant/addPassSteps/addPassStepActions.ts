import type { AddPassValues } from '@/features/passes/addPass/addPassActions';

export const addPassNavigateForwardRequest = () => ({
  type: 'ADD_PASS_NAVIGATE_FORWARD_REQUEST' as const,
});
export const addPassValidateRequest = (values: Partial<AddPassValues>) => ({
  type: 'ADD_PASS_VALIDATE_REQUEST' as const,
  values,
});
export const addPassAcceptRequest = (didAccept: boolean) => ({
  type: 'ADD_PASS_ACCEPT_REQUEST' as const,
  didAccept,
});
