import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Touch } from '../../engine/input/touch';
import { Ease } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { motion } from '../../engine/ui/Motion';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { Component } from '../../ui/framework/Component';
import { createClip, type UiClip } from '../../ui/widgets/clips';

const AFTER_ALL_OTHERS = -999;

const GuideHandSkin = skin(
  'GuideHandSkin',
  { touchEnabled: false },
  group('group', { x: 0, y: 0 }, image('imgHand', { source: 'ui_yindao_shou', width: 68, height: 68, x: 6, y: 6 })),
  motion('play', {
    loop: true,
    tracks: {
      imgHand: (tween) => tween.to({ x: 22, y: 26 }, 380, Ease.sineOut).to({ x: 6, y: 6 }, 380, Ease.sineIn),
    },
  }),
);

/** A hand that shows new players what to tap. The tap goes through it. */
export class GuideHand extends skinned(Component, GuideHandSkin) {
  private m_Target: DisplayObject | undefined;
  private _halo: UiClip | undefined;

  constructor() {
    super();
    this.touchChildren = false;
  }

  /** Points at one control until it is tapped. */
  ShowHandGuide(_window: unknown, target: DisplayObject, _owner: unknown): void {
    const { parent } = target;
    if (!target.visible || parent?.visible === false) return;
    this.OnClose();
    this.m_Target = target;
    target.addEventListener(Touch.TAP, this._tapped, this, AFTER_ALL_OTHERS);
    if (!parent) return;
    parent.addChild(this);
    this.x = target.x + target.width / 2;
    this.y = target.y + target.height / 2;
    this.Play();
  }

  OnClose(): void {
    this.m_Target?.removeEventListener(Touch.TAP, this._tapped, this);
    this.m_Target = undefined;
    this._halo?.destory();
    this._halo = undefined;
    this.removeFromParent();
  }

  Play(): void {
    this._halo ??= this.group.addChildAt(createClip(false), 0);
    this._halo.loadUIEftLoop('eff_ui_yindaoguangquan');
    this.play.play();
  }

  private _tapped(): void {
    this.OnClose();
    GG.GuideUtil.isOnlyOneTime = true;
  }
}
