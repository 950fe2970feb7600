/*
 * Holds one constant entry that gives a single icon name.
 */
import type { Sample } from '../types';

export const zzBaseConfig: Sample<'zzBaseConfig'> = { rukou: 'ui_js_icon_zz' };
