import type { AppleButtonFaceType } from './AppleButtonFace.types';

export const AppleButtonFace: AppleButtonFaceType = () => null;
