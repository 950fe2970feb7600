/*
 * Cuts a picture to a wedge by using a drawn shape as its mask. SetValue and each layout pass
 * redraw the wedge from the stored percentage, start angle and division. SetStartAngle and
 * SetDivision only store their value, so they belong before the SetValue that is to show them.
 */
import { MathUtils } from '../../../core/helpers/MathUtils';
import { Shape } from '../../../engine/display/Shape';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../framework/skinParts';

const CircleProgressSkin = skin(
  'CircleProgressSkin',
  { width: 120, height: 120, touchEnabled: false },
  group('group', whole),
  image('imgBar', { source: 'ui_quan_jindu', ...whole }),
);

/** Shows a picture as a wedge that grows clockwise. */
export class CircleProgressBar extends skinned(Component, CircleProgressSkin) {
  private readonly _wedge = new Shape();
  private _startAngle = -90;
  /**
   * Lies outside 0 to 100, so that even a first SetValue(0) counts as a change and draws. Until
   * then _draw treats it as 0.
   */
  private _percent = -1;
  private _division = 1;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.imgBar.mask = this.addChild(this._wedge);
  }

  /** 0 to 100. */
  SetValue(percent: number): void {
    const next = MathUtils.Clamp(percent, 0, 100);
    if (next === this._percent) return;
    this._percent = next;
    this._draw();
  }

  /** Degrees, clockwise from the right. */
  SetStartAngle(angle: number): void {
    this._startAngle = angle;
  }

  /** 100 percent fill one part of so many. */
  SetDivision(division: number): void {
    if (division < 1) console.log('cannot set division illage');
    this._division = Math.max(1, division);
  }

  SetImgBar(source: Image['source']): void {
    this.imgBar.source = source;
  }

  /** A point so many degrees after the start, seen from the middle of the component. */
  GetPointOnCircle(angle: number, radius: number): [x: number, y: number] {
    // With the start at -90 an angle of 90 gives 0 degrees, the point straight to the right of the
    // middle.
    const turn = MathUtils.getRadian((this._startAngle + angle) % 360);
    const [x, y] = [Math.floor(this.width / 2), Math.floor(this.height / 2)];
    return [x + radius * Math.cos(turn), y + radius * Math.sin(turn)];
  }

  /**
   * Middle and radius of the wedge come from the size of the group, so a new size needs a new
   * wedge.
   */
  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    this._draw();
  }

  private _draw(): void {
    const x = Math.floor(this.group.width / 2);
    const y = Math.floor(this.group.height / 2);
    const from = MathUtils.getRadian(this._startAngle);
    // 50 percent with a division of 2 give 360 * 50 / 200 = 90 degrees, half of the half circle
    // that 100 percent would fill.
    const way = MathUtils.getRadian((360 * Math.max(0, this._percent)) / (100 * this._division));
    this._wedge
      .clear()
      .fill(0xffffff)
      .moveTo(x, y)
      .arc(x, y, x, from, from + way)
      .lineTo(x, y)
      .endFill();
  }
}

export const circleProgressBar = part(CircleProgressBar);
