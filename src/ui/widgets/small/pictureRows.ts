import { Component } from '../../../engine/ui/Component';
import { type Group, row } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { LineLayout } from '../../../engine/ui/lines';
import { part, skin, skinned } from '../../../engine/ui/skin';

/** Makes a group show one picture after the other. */
function showPictures(group: Group, sources: readonly string[]): void {
  while (group.numChildren > sources.length) group.removeChildAt(group.numChildren - 1);
  while (group.numChildren < sources.length) group.addChild(new Image());
  group.children.forEach((child, index) => {
    (child as Image).source = sources[index]!;
  });
}

export const CommonHorizontalStarSkin = skin(
  'CommonHorizontalStarSkin',
  { touchEnabled: false },
  row('gpStar', { gap: 2 }),
);

/** Stars that are reached, and those that are still to come. */
export class CommonHorizontalStar extends skinned(Component, CommonHorizontalStarSkin) {
  setStarGroup(lit: number, total = 0, gap = 0): void {
    const count = Math.max(lit, total) || 1;
    showPictures(
      this.gpStar,
      Array.from({ length: count }, (_, index) => (index < lit ? 'aq_xx_jh' : 'aq_xx_wjh')),
    );
    if (gap) this.gpStar.layout = new LineLayout(false, { gap });
  }
}

const CommonStarLevelSkin = skin('CommonStarLevelSkin', { touchEnabled: false }, row('grp', { gap: 4 }));

/** A level in slots that fill one after the other, each time round with the next picture. */
export class CommonStarLevelItem extends skinned(Component, CommonStarLevelSkin) {
  private _slots = 5;
  /** The empty slot, then one for each round; the last serves all that follow. */
  private _pictures: readonly string[] = [
    'ui_sbxt_fangxingdi',
    'ui_sbxt_fangxing',
    'ui_sbxt_fangxing2',
    'ui_sbxt_fangxing3',
    'ui_sbxt_fangxing4',
  ];

  SetStarNum(slots: number): void {
    if (slots > 0) this._slots = slots;
  }

  SetImgS(pictures: readonly string[]): void {
    this._pictures = pictures;
  }

  set level(value: number) {
    const { _slots: slots, _pictures: pictures } = this;
    const round = Math.floor(value / slots);
    const rest = value % slots;
    const pictureOf = (number: number) => pictures[Math.min(number, pictures.length - 1)]!;
    showPictures(
      this.grp,
      Array.from({ length: slots }, (_, index) => {
        if (!rest) return pictureOf(round);
        return pictureOf(index < rest ? round + 1 : 0);
      }),
    );
  }
}

export const commonHorizontalStar = part(CommonHorizontalStar);
export const commonStarLevelItem = part(CommonStarLevelItem);
