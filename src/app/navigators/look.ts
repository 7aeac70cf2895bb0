import type { Look } from './look.types';

// A phone has all fonts and pictures from the start.
export const fonts: Look = () => [];
export const pictures: Look = () => [];
