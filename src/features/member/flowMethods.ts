/** How a visitor logs in or signs up. */
export const FLOW_METHOD = {
  EMAIL: 'email',
  FACEBOOK: 'facebook',
  APPLE: 'apple',
} as const;

export type FlowMethod = (typeof FLOW_METHOD)[keyof typeof FLOW_METHOD];

export const FLOW_TYPE_LOGIN = 'login';
export const FLOW_TYPE_CREATE = 'create';
