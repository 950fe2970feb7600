/*
 * Draws a star picture with a number beside it, small enough to stand within a line of text.
 */
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';

/**
 * The size is fixed, so `LMWarRecordItem` can place the badge without regard to the number in it.
 */
const LMWarStarItemSkin2 = skin(
  'LMWarStarItemSkin2',
  { width: 44, height: 26, touchEnabled: false },
  image({ source: 'ui_lmz_xing', width: 22, height: 22, verticalCenter: 0 }),
  label('starCount', { look: 'number', x: 24, verticalCenter: 0, wordWrap: false }),
);

/** A number of stars, between words. */
export class LMWarStarItem2 extends skinned(Component, LMWarStarItemSkin2) {
  set Star(count: number) {
    this.starCount.text = count;
  }
}

export const lmWarStarItem2 = part(LMWarStarItem2);
