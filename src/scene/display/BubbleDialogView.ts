import { DialogDataManager } from '../../battle/records/DialogDataManager';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { TimerManager } from '../../core/timer/TimerManager';
import type { Container } from '../../engine/display/Container';
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { palette } from '../../engine/ui/palette';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';

const widest = 280;
const narrowest = 44;
const border = { x: 22, width: 44, height: 36 } as const;
const least = { width: 88, height: 58 } as const;
/** Offset from the corner of the bubble to its tip, which lies a little below the speaker's point. */
const tip = { x: 17, y: 8 } as const;

const BubbleDialogSkin = skin(
  'BubbleDialogSkin',
  { touchEnabled: false },
  group(
    'gp',
    { touchEnabled: false, touchChildren: false },
    image('imgBg', { source: 'ui_qipao_di', y: tip.y, slice: [24, 24, 40, 30] }),
    label('txtContent', { look: 'body', textColor: palette.ink, x: border.x, y: tip.y + 12 }),
  ),
);

/** What somebody says, above his head. Bubbles come from a pool and go back there by themselves. */
export class BubbleDialogView extends skinned(Component, BubbleDialogSkin) {
  private _onHide: (() => void) | undefined;

  static create(): BubbleDialogView {
    return PoolUtil.create(BubbleDialogView);
  }

  /** Shows a text for a while. Flipped, the bubble lies to the right of the point. */
  show(
    parent: Container,
    x: number,
    y: number,
    text: string,
    isFlipped = false,
    onHide?: () => void,
    duration = 1000,
  ): void {
    this._onHide = onHide;
    this.x = x;
    this.y = y;
    parent.addChild(this);
    this._write(text, isFlipped);
    TimerManager.ins().doTimer(duration, 1, this.hide, this);
  }

  /** The same with a line that the speaker has for a skill. */
  showId(
    parent: Container,
    x: number,
    y: number,
    speaker: number | string,
    skillId: number,
    ...more: [isFlipped?: boolean, onHide?: () => void, duration?: number]
  ): void {
    this.show(parent, x, y, DialogDataManager.ins().getBubble(speaker, skillId) ?? '', ...more);
  }

  hide(): void {
    if (!this.parent) return;
    this.removeFromParent();
    TimerManager.ins().remove(this.hide, this);
    const onHide = this._onHide;
    this._onHide = undefined;
    onHide?.();
    PoolUtil.release(this);
  }

  private _write(text: string, isFlipped: boolean): void {
    const { gp, imgBg, txtContent } = this;
    txtContent.width = undefined;
    txtContent.text = text;
    txtContent.validateNow();
    const width = Math.min(widest, txtContent.width);
    txtContent.width = Math.max(narrowest, width);
    txtContent.textAlign = width < narrowest ? 'center' : 'left';
    txtContent.validateNow();
    imgBg.width = Math.max(least.width, txtContent.width + border.width);
    imgBg.height = Math.max(least.height, txtContent.height + border.height);
    imgBg.scaleX = isFlipped ? -1 : 1;
    imgBg.x = isFlipped ? imgBg.width : 0;
    gp.x = isFlipped ? -tip.x : tip.x - imgBg.width;
    gp.y = -imgBg.height;
  }
}
