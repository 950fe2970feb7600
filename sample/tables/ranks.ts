import type { Sample } from '../types';

/** Official ranks from the lowest to the highest. */
export const officialProConfig: Sample<'officialProConfig'> = Object.fromEntries(
  Array.from({ length: 12 }, (_, rank) => [rank, { attrpower: [{ type: 2, value: 20 * rank }] }]),
);

export const zzBaseConfig: Sample<'zzBaseConfig'> = { rukou: 'ui_js_icon_zz' };
