import { createContext } from 'react';

/** True in the stack that opens after a purchase, where the steps are plain screens, not sheets. */
export const InSuccessStack = createContext(false);
