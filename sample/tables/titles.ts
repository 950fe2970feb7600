import type { Sample } from '../types';

/** Titles that players show over their heads: a picture, or a clip. */
export const TitleConf: Sample<'TitleConf'> = {
  1001: { name: '初出茅庐', icon: '初出茅庐' },
  1002: { name: '威震华夏', icon: 'weizhenhuaxia', dynamic: 1 },
};
