import type { OwnSide } from '../contracts';

/** The application fills it when it starts. */
export const ownSide = {} as OwnSide;
