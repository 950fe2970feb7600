/*
 * Shows a hand over the control that the player should tap, and has a `TargetBond` report what
 * happens to that control. `ShowTarget` puts the hand there at once; `MoveToTarget` leaves it to
 * `OnUpdate` to plan a glide and carry it out before the hand stands and taps. Both share one
 * bond, from which the updates read place and visibility. `ShowHandGuide` works without a bond: it
 * adds the hand to the control's parent and waits for a single tap. `OnClose` ends either way.
 */
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Touch } from '../../engine/input/touch';
import { Ease } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { motion } from '../../engine/ui/Motion';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { Component } from '../../ui/framework/Component';
import { panelNameOf } from '../../ui/framework/windowClasses';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { AFTER_ALL_OTHERS, TargetBond } from './TargetBond';

/** Pixels a second. */
const SPEED = 1100;
/** The city scrolls to the building first. */
const scrollTime = 200;

/** The tip of the finger lies on the middle of the group. */
export const pointingHand = image('imgHand', { source: 'ui_yindao_shou', width: 68, height: 68, x: 6, y: 6 });
/**
 * One round takes 380 + 380 = 760 ms and ends at (6, 6), where the image starts, so the loop
 * repeats without a jump.
 */
export const tapping = motion('play', {
  loop: true,
  tracks: {
    imgHand: (tween) => tween.to({ x: 22, y: 26 }, 380, Ease.sineOut).to({ x: 6, y: 6 }, 380, Ease.sineIn),
  },
});

const GuideHandSkin = skin(
  'GuideHandSkin',
  { touchEnabled: false },
  group('group', { x: 0, y: 0 }, pointingHand),
  tapping,
);

/**
 * Start (`m_CX`, `m_CY`) and end (`m_EX`, `m_EY`) are in the hand's own coordinates, both times in
 * milliseconds.
 */
interface Glide {
  m_CX: number;
  m_CY: number;
  m_EX: number;
  m_EY: number;
  m_Time: number;
  m_Duration: number;
}

/** A hand that shows new players what to tap. The tap goes through it. */
export class GuideHand extends skinned(Component, GuideHandSkin) {
  static readonly TYPE_STAND = 0;
  static readonly TYPE_MOVE = 1;

  private m_Type = GuideHand.TYPE_STAND;
  private _bond: TargetBond | undefined;
  /** Planned with the first update after a new control was chosen. */
  private _glide: Glide | undefined;
  private _halo: UiClip | undefined;
  /** The control of a hand that points only once. */
  private _single: DisplayObject | undefined;

  constructor() {
    super();
    // The skin turns off touch for the hand itself, this line for what it contains; both are
    // needed for the tap to reach the control.
    this.touchChildren = false;
  }

  ShowTarget(guideId: number, step: number, view: DisplayObject, target: DisplayObject): void {
    this._bind(guideId, step, view, target);
    this.m_Type = GuideHand.TYPE_STAND;
    this._stand();
    this.Play();
  }

  MoveToTarget(guideId: number, step: number, view: DisplayObject, target: DisplayObject): void {
    this._bind(guideId, step, view, target);
    this.m_Type = GuideHand.TYPE_MOVE;
    // Also needed when the control stays the same: the next update then plans anew from where the
    // group is now.
    this._glide = undefined;
    this.Pause();
  }

  OnUpdate(milliseconds: number): void {
    const bond = this._bond;
    if (!bond) return;
    // Only the visibility depends on this. A hidden hand goes on following or gliding, so it
    // reappears in the right place.
    this.visible = bond.isSeen && !bond.isCovered;
    if (this.m_Type === GuideHand.TYPE_STAND) this._stand();
    else this._move(bond, milliseconds);
  }

  /** Points at one control until it is tapped. */
  ShowHandGuide(_window: unknown, target: DisplayObject, _owner: unknown): void {
    const { parent } = target;
    // This comes before `OnClose`, so a hidden control leaves the hand as it was.
    if (!target.visible || parent?.visible === false) return;
    this.OnClose();
    this._single = target;
    target.addEventListener(Touch.TAP, this._singleTapped, this, AFTER_ALL_OTHERS);
    if (!parent) return;
    parent.addChild(this);
    // Once added to the parent, the hand shares the control's coordinate system, so no conversion
    // is needed.
    this.x = target.x + target.width / 2;
    this.y = target.y + target.height / 2;
    this.Play();
  }

  OnClose(): void {
    // A wait left running would make the bond of a later step listen too early.
    TimerManager.ins().remove(this._listenToCity, this);
    this._bond?.release();
    this._bond = undefined;
    this._single?.removeEventListener(Touch.TAP, this._singleTapped, this);
    this._single = undefined;
    this._halo?.destory();
    this._halo = undefined;
    this.removeFromParent();
  }

  Play(): void {
    // Index 0 puts the halo beneath the finger. `OnClose` destroys it, so the next call creates
    // another.
    this._halo ??= this.group.addChildAt(createClip(false), 0);
    this._halo.loadUIEftLoop('eff_ui_yindaoguangquan');
    this._halo.visible = true;
    this.play.play();
  }

  Pause(): void {
    if (this._halo) this._halo.visible = false;
    this.play.stop();
    // The loop may be stopped halfway; the finger has to glide from its resting place.
    this.imgHand.x = this.imgHand.y = 6;
  }

  private _bind(guideId: number, step: number, view: DisplayObject, target: DisplayObject): void {
    // The bond keeps its listeners, and the next tap is reported with the new numbers.
    if (this._bond?.target === target) {
      this._bond.guideId = guideId;
      this._bond.step = step;
      return;
    }
    this._bond?.release();
    this._bond = new TargetBond(target, GG.GuideUtil, () => this._stand(), guideId, step);
    // In the city, taps and removals go unreported for the first 200 ms; elsewhere the bond
    // listens at once.
    if (panelNameOf(view) === 'NewMainCity') TimerManager.ins().doTimer(scrollTime, 1, this._listenToCity, this);
    else this._bond.listen();
  }

  private _listenToCity(): void {
    this._bond?.listen();
  }

  private _stand(): void {
    // The group is a child of the hand, so the centre is asked for in the hand's coordinates.
    // Without a bond the group stays put.
    const place = this._bond?.centreIn(this);
    if (place) Object.assign(this.group, place);
  }

  private _move(bond: TargetBond, milliseconds: number): void {
    const glide = this._glide;
    if (!glide) {
      const { x: m_CX, y: m_CY } = this.group;
      const { x: m_EX, y: m_EY } = bond.centreIn(this);
      // A way of 550 pixels takes 550 / 1100 * 1000 = 500 ms. The update that plans the glide does
      // not move the hand yet.
      const m_Duration = Math.ceil((Math.hypot(m_EX - m_CX, m_EY - m_CY) / SPEED) * 1000);
      this._glide = { m_CX, m_CY, m_EX, m_EY, m_Time: 0, m_Duration };
      return;
    }
    glide.m_Time += milliseconds;
    // If the hand is already there, the duration is 0; this comparison then yields 1 instead of
    // dividing 0 by 0.
    const part = glide.m_Time < glide.m_Duration ? glide.m_Time / glide.m_Duration : 1;
    this.group.x = glide.m_CX + (glide.m_EX - glide.m_CX) * part;
    this.group.y = glide.m_CY + (glide.m_EY - glide.m_CY) * part;
    if (part < 1) return;
    // From the next update on the hand follows the control again, even if that has moved since the
    // glide was planned.
    this.m_Type = GuideHand.TYPE_STAND;
    this.Play();
  }

  private _singleTapped(): void {
    this.OnClose();
    GG.GuideUtil.isOnlyOneTime = true;
  }
}
