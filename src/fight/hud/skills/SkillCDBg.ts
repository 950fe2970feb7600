import type { ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';
import { PoolUtil } from '../../../core/pool/PoolUtil';
import { Container } from '../../../engine/display/Container';
import { Shape } from '../../../engine/display/Shape';
import { Label } from '../../../engine/ui/Label';
import { CDTimeViewUtil } from '../../../ui/widgets/bars/CDTimeViewUtil';

const SECOND = 1000;
/** Steps in which the dark part shrinks. More would only cost time: each redraws the shape. */
const STEPS = 180;

/** What is left of a cooldown: whole seconds, and tenths in the last one. */
export function coolText(milliseconds: number): string {
  return milliseconds < SECOND
    ? String(Math.round(milliseconds / 100) / 10)
    : String(Math.round(milliseconds / SECOND));
}

/** Darkens the button of a skill that cools; the dark part shrinks with the time that is left. */
export class SkillCDBg extends Container {
  readonly cdBg = this.addChild(new Shape());
  readonly cdTime = this.addChild(new Label());
  mRadius = 0;
  private _skill: ThingSkillInfo | undefined;
  private _text = '';
  private _left = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.cdTime, { textColor: 0xffffff, stroke: 2, size: 30, textAlign: 'center' });
    // It runs from the top.
    this.cdBg.rotation = -90;
  }

  static create(): SkillCDBg {
    return PoolUtil.create(SkillCDBg);
  }

  updateRadius(radius: number, skill: ThingSkillInfo): void {
    this.mRadius = radius;
    this._skill = skill;
    this.cdBg.y = this.cdTime.width = 2 * radius;
    this.draw();
    this.cdTime.validateNow();
    this.cdTime.y = Math.floor((2 * radius - this.cdTime.textHeight) / 2);
  }

  /** Answers whether the skill still cools. */
  draw(): boolean {
    if (!this._skill) return false;
    const text = coolText(this._skill.getCoolTime());
    if (text !== this._text) this.cdTime.text = this._text = text;
    const left = Math.ceil(this._skill.getRadio() * STEPS);
    this.cdBg.visible = left > 0;
    if (left > 0 && left !== this._left) CDTimeViewUtil.drawArc(this.cdBg, this.mRadius, 1 - left / STEPS);
    this._left = left;
    return left > 0;
  }

  clean(): void {
    this.mRadius = this._left = 0;
    this._skill = undefined;
    this.removeFromParent();
    PoolUtil.release(this);
  }
}
