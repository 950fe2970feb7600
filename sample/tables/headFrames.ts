/*
 * Turns the list of head frames into rows keyed by position, so reordering the list changes their
 * ids.
 */
import { headFrames } from '../headFrames';
import type { Sample } from '../types';

export const ChangeAvatarConfig: Sample<'ChangeAvatarConfig'> = Object.fromEntries(
  headFrames.map(({ name, text: describe, how: unlockcondition }, id) => {
    const icon = id ? `ui_txk_${id}` : 'ui_zjm_txk';
    return [id, { id, icon, name, describe, unlockcondition }];
  }),
);
