/*
 * Draws the hand, the hint and the dark veil for one step of a guide, and reports taps to the
 * runner that it was given. MoveToTarget ties the hand to a control through a TargetBond. OnUpdate
 * then follows that control, and OnClose undoes everything. The bond, the row and the remembered
 * touch state belong together: whoever changes the bond must go through _bind and _release, or a
 * control keeps a touch state that is not its own.
 */
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Touch } from '../../engine/input/touch';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pointingHand, tapping } from '../../shared/screen/GuideHand';
import { type StepListener, TargetBond } from '../../shared/screen/TargetBond';
import { Component } from '../../ui/framework/Component';
import { whole } from '../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import type { VeiledStep } from './tables';
import { Veil } from './Veil';

const asLargeAsControl = 1;
const unchanged = 2;
const tipLeft = 50;

const GuideHandSkin2 = skin(
  'GuideHandSkin2',
  { touchEnabled: false },
  group(
    'guideGp',
    { touchEnabled: false, touchChildren: false },
    group(
      'tipsGp',
      { x: tipLeft, y: 60, width: 300, visible: false },
      image({ source: 'ui_tips_bg', ...whole }),
      label('tipsLabel', { look: 'body', x: 20, y: 16, width: 260 }),
    ),
    group('group', pointingHand),
  ),
  tapping,
);

/** A hand on the only control that is not dark, with a word about it. */
export class KuaFuGuideHand extends skinned(Component, GuideHandSkin2) {
  private _bond: TargetBond | undefined;
  private _row: VeiledStep | undefined;
  /** Whether the control could be touched before the guide came. */
  private _wasEnabled = false;
  private _halo: UiClip | undefined;
  /**
   * At index 0 the veil lies beneath the hand and the hint, so neither of them is darkened.
   */
  private readonly _veil = this.addChildAt(new Veil(), 0);

  constructor(private readonly _runner: StepListener) {
    super();
    this._veil.addEventListener(Touch.TAP, this._besideTapped, this);
  }

  /** Points at the control of a step. */
  MoveToTarget(guideId: number, step: number, row: VeiledStep, target: DisplayObject): void {
    this._row = row;
    // Two steps may point at the same control. Its bond and its listeners then stay, and only the
    // numbers reported with a tap change.
    if (this._bond?.target === target) Object.assign(this._bond, { guideId, step });
    else this._bind(new TargetBond(target, this._runner, () => this._draw(), guideId, step));
    this._draw();
    this.Play();
  }

  OnUpdate(): void {
    const bond = this._bond;
    if (!bond) return;
    this.visible = bond.isSeen;
    const { x, y } = bond.centreIn(this);
    // Redraws only when the control's middle has moved, which spares a new veil and a new text
    // layout on each update.
    if (x !== this.guideGp.x || y !== this.guideGp.y) this._draw();
  }

  OnClose(): void {
    this._release();
    this._veil.lift();
    this._halo?.destory();
    this._halo = undefined;
    this.removeFromParent();
  }

  Play(): void {
    this._halo ??= this.group.addChildAt(createClip(false), 0);
    this._halo.loadUIEftLoop('eff_ui_yindaoguangquan');
    this.play.play();
  }

  /** What a guide points at can be touched for as long as it does. */
  private _bind(bond: TargetBond): void {
    // Must come first: it gives the former control its touch state back, and needs the old _bond
    // and _wasEnabled for that.
    this._release();
    this._bond = bond;
    this._wasEnabled = bond.target.touchEnabled;
    bond.target.touchEnabled = true;
    bond.listen();
  }

  private _release(): void {
    // Makes a second call harmless, so OnClose may come when nothing is bound.
    if (!this._bond) return;
    this._bond.release();
    this._bond.target.touchEnabled = this._wasEnabled;
    this._bond = undefined;
  }

  private _draw(): void {
    const { _bond: bond, _row: row } = this;
    if (!bond || !row) return;
    const { x, y } = bond.centreIn(this);
    this.guideGp.x = x;
    this.guideGp.y = y;
    this._showTip(row.tips);
    // The veil keeps the hole of the step before, while hand and hint have already moved.
    if (row.masktype === unchanged) return;
    const { width, height } = bond.target;
    // A control of 100 by 50 with its middle at 150, 125 gets a hole from 100 to 200 across and
    // from 100 to 150 down. Without a size the hole is round.
    this._veil.open(row.masktype === asLargeAsControl ? { x, y, size: { width, height } } : { x, y });
  }

  private _showTip(text: string | undefined): void {
    const { tipsGp, tipsLabel } = this;
    tipsGp.visible = Boolean(text);
    if (!text) return;
    tipsLabel.text = text;
    // The label's height is read just below, so the new text must be laid out now.
    tipsLabel.validateNow();
    tipsGp.height = 2 * tipsLabel.y + tipsLabel.height;
    const right = this.guideGp.x + tipLeft + tipsGp.width;
    // With the hand at 600 the hint would end at 600 + 50 + 300 = 950. On a stage 720 wide it
    // moves to -250 instead and covers 350 to 650. Off the stage there is no width to compare
    // with, and it stays on the right.
    tipsGp.x = right > (this.stage?.stageWidth ?? right) ? tipLeft - tipsGp.width : tipLeft;
  }

  /** Beside the control. Some guides go away then until their next step, in some any tap counts. */
  private _besideTapped(): void {
    const { _bond: bond, _row: row } = this;
    // Only takes the hand off the stage. The bond stays, so the control remains touchable and its
    // tap can still call the next step.
    if (bond && GG.KuaFuGuideModel.GetGuideType(bond.guideId)) this.removeFromParent();
    if (row?.isfull) bond?.tap();
  }
}
