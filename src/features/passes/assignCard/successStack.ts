import { createContext } from 'react';

/** True in the stack that opens after a purchase: its steps are plain screens there, and no sheets. */
export const InSuccessStack = createContext(false);
