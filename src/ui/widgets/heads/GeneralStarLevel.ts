/*
 * Turns a star level into a row of up to five pictures whose colour tells how many fives are
 * already full. Pictures are added when needed and afterwards kept, so a lower level only hides
 * some.
 */
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { LineLayout } from '../../../engine/ui/lines';
import { part, skin, skinned } from '../../../engine/ui/skin';

export const GeneralStarGroup2Skin = skin('GeneralStarGroup2Skin', { touchEnabled: false }, row('grpStar'));

/** Each further five stars have another colour. */
const stars = ['ui_wj_xingxinghuang', 'ui_wj_xingxinghong', 'ui_wj_xingxingfen', 'ui_wj_xingxingcaise'];

/** The stars of a general. */
export class GeneralStarLevel extends skinned(Component, GeneralStarGroup2Skin) {
  static readonly MAX_STAR_NUM = 5;
  private _gap = -14;

  /** Between the stars. */
  set mGap(value: number) {
    this._gap = value;
    this.grpStar.layout = new LineLayout(false, { gap: value });
  }

  set StarLv(level: number) {
    // Brings the default gap into the layout when nobody has set mGap.
    this.mGap = this._gap;
    const most = GeneralStarLevel.MAX_STAR_NUM;
    // Level 7 gives colour 2 - 1 = 1 and 7 - 5 = 2 stars; level 10 still has colour 1, with 5
    // stars. Level 0 shows none.
    const color = Math.ceil(level / most) - 1;
    const count = level > 0 ? level - color * most : 0;
    const { grpStar } = this;
    while (grpStar.numChildren < count) grpStar.addChild(new Image());
    grpStar.children.forEach((star, index) => {
      const image = star as Image;
      // Hidden stars must also leave the layout, or the row would not be centred.
      image.visible = image.includeInLayout = index < count;
      image.source = stars[color] ?? '';
    });
  }
}

export const generalStarLevel = part(GeneralStarLevel);
