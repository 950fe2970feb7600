/*
 * Shows three stars in a row and greys some of them by a filter. The caller passes the stars that
 * are still held, and `SetStarCount` turns that into the number taken.
 */
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Color } from '../../../ui/widgets/Color';

const star = { source: 'ui_lmz_xing', width: 36, height: 36 } as const;

const LMWarStarItemSkin = skin(
  'LMWarStarItemSkin',
  { touchEnabled: false },
  row({ gap: 4 }, image('star1', star), image('star2', star), image('star3', star)),
);

/** The stars of a stronghold: those that were taken shine. */
export class LMWarStarItem extends skinned(Component, LMWarStarItemSkin) {
  /** Told how many the stronghold still holds. */
  SetStarCount(curstar: number): void {
    const stars = [this.star1, this.star2, this.star3];
    // With 1 star left, 2 are taken: the first two lose their filter and the third gets it. With 3
    // left all are filtered, with 0 none.
    const taken = stars.length - curstar;
    for (const [at, star] of stars.entries()) star.filters = at < taken ? null : Color.GetFilter();
  }
}

export const lmWarStarItem = part(LMWarStarItem);
