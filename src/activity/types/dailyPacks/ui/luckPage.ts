import type { DailyPack } from '../ActivityType62Data';

interface LuckPage {
  /** The one that the player looked at last, from 0. */
  index: number;
  /** The gift of the turntable that he has just asked for, and how often he had taken it before. */
  asked: { gift: DailyPack; taken: number } | undefined;
}

export const luckPage: LuckPage = { index: 0, asked: undefined };
