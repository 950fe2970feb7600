/*
 * Paints one circle on the casting path. It decides nothing about progress: the caller passes a
 * finished CastCircle, the look of the soul's tree and two flags, and show turns them into
 * pictures and texts.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { CastCircle } from '../castCircles';
import type { TreeLook } from '../soulLooks';

const size = 96;
const middle = { horizontalCenter: 0, verticalCenter: 0 } as const;

/**
 * The anchor is in the middle, so the x and y that the panel sets are the centre of the circle,
 * which is also where the joining lines meet.
 */
const GeneralSoulCastSoulItemSkin = skin(
  'GeneralSoulCastSoulItemSkin',
  { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2 },
  image('imgSelect', { source: 'ui_wjqn_xuanzhong', left: -4, right: -4, top: -4, bottom: -4 }),
  image({ source: 'ui_jianghun_yuandi', width: size - 24, height: size - 24, ...middle }),
  image('imgCircle', middle),
  label('labLevel', { look: 'outlined', ...middle }),
  label('labAttr', { look: 'note', width: 132, horizontalCenter: 0, y: size + 4, textAlign: 'center' }),
);

/** A level of casting on the way. */
export class GeneralSoulCastSoulItem extends skinned(Component, GeneralSoulCastSoulItemSkin) {
  show({ isLit, level, number, isTold }: CastCircle, look: TreeLook, isChosen: boolean, isLast: boolean): void {
    const [, last, other] = look.frames;
    const lit = isLast ? look.circles.last : look.circles.other;
    // Being lit decides first, and the place on the path second: the last circle has its own
    // picture both lit and dark.
    this.imgCircle.source = isLit ? lit : isLast ? last : other;
    // The last circle fills all 96 units, the others 76.
    this.imgCircle.width = this.imgCircle.height = isLast ? size : size - 20;
    this.imgSelect.visible = isChosen;
    this.labLevel.text = number ?? '';
    this.labAttr.visible = isTold;
    this.labAttr.text = GG.Config.jianghunZhuhunConfig[level]?.desc ?? '临时';
  }
}
