import type { Sample } from '../types';

/** Red packets that fall for everybody. */
export const BonusBaseConfig: Sample<'BonusBaseConfig'> = { falltime: 5 };
