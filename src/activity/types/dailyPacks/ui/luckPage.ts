import type { DailyPack } from '../ActivityType62Data';

/** The page that the player looked at last, from 0, and the gift of the turntable that he has just asked for. */
export const luckPage: { index: number; asked: DailyPack | undefined } = { index: 0, asked: undefined };
