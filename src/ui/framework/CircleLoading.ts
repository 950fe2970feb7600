import { OriginImage } from '../../assets/ImgResProxy';
import { StageUtils } from '../../core/display/StageUtils';
import { TimerManager } from '../../core/timer/TimerManager';
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';

/** Without a line they could not be loaded again. */
const keptImage = part(OriginImage);

const CircleLoadingSkin = skin(
  'CircleLoadingSkin',
  { percentWidth: 100, percentHeight: 100 },
  keptImage({ source: 'ui_tyzy_hd', percentWidth: 100, percentHeight: 100, alpha: 0.65 }),
  group(
    'reel',
    { width: 134, height: 134, horizontalCenter: 0, verticalCenter: 0, anchorOffsetX: 67, anchorOffsetY: 67 },
    keptImage({ source: 'load_Reel', width: 134, height: 134 }),
  ),
  label('labReconnect', {
    text: '断线重连中',
    size: 24,
    textColor: 0xffffff,
    stroke: 2,
    strokeColor: 0,
    horizontalCenter: 0,
    verticalCenter: 90,
  }),
);

class Content extends skinned(Component, CircleLoadingSkin) {}

/** Covers everything and turns a reel while the connection is down, or lets the player wait for an answer. */
export class CircleLoading {
  m_IsShow = false;
  /** Degrees per millisecond. */
  readonly speed = 0.6;
  readonly content = new Content();

  _Show(isBroken = true): void {
    this.m_IsShow = true;
    this.content.labReconnect.visible = isBroken;
    StageUtils.ins().getUIStage().addChild(this.content);
    TimerManager.ins().doFrame(1, 0, this._turn, this);
  }

  _Hide(): void {
    this.m_IsShow = false;
    this.content.labReconnect.visible = false;
    this.content.removeFromParent();
    this.content.reel.rotation = 0;
    TimerManager.ins().remove(this._turn, this);
  }

  private _turn(elapsed: number): void {
    this.content.reel.rotation += this.speed * elapsed;
  }
}
