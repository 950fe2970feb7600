/*
 * Shows three story lines over a dark shade, fading them in one after another, and closes on a tap
 * or by timer. Opening starts the fades and two timers: one begins asking whether the map is
 * complete, the other closes the view regardless. Closing drops the fades and moves the guide on
 * from the story to the fight.
 */
import { FightGuideLv } from '../../battle/constants/kinds';
import { Tween } from '../../engine/time/tween';
import { column } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { FightGuideConfig } from '../../scene/FightGuideConfig';
import { GameScene } from '../../scene/map/GameScene';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { shade } from '../../ui/framework/skinParts';

const line = <const Id extends string>(id: Id, text: string) => label(id, { text, look: 'title', alpha: 0 });

const StartStorySkin = skin(
  'StartStorySkin',
  {},
  shade(0.88, true),
  column(
    { horizontalCenter: 0, verticalCenter: -60, gap: 36, align: 'center' },
    line('line0', '汉室倾颓，黄巾四起'),
    line('line1', '群雄并立，天下三分'),
    line('line2', '乱世之中，谁主沉浮？'),
  ),
  label({ text: '点击任意处继续', look: 'note', horizontalCenter: 0, bottom: 220 }),
);

const perLine = 1400;
const whole = 6000;
/** On a slow connection it waits for the fighters, but only so long. */
const longest = 12_000;

/** What a new player is told before his first battle, which goes on when he has read it. */
export class StartStory extends skinned(BaseEuiView, StartStorySkin) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;

  override OnOpen(): void {
    this.closeOnTap();
    // The lines start at alpha 0 and fade in turn from 0, 1400 and 2800 ms, so the last is fully
    // visible at 4200 ms, well before the first check at 6000.
    for (const [index, text] of [this.line0, this.line1, this.line2].entries()) {
      Tween.get(text)
        .wait(index * perLine)
        .to({ alpha: 1 }, perLine);
    }
    this.AddTimer(whole, 1, this._closeOnceSeen);
    this.AddTimer(longest, 1, this.CloseSelf);
  }

  /**
   * Asks again every 250 ms while the map is incomplete; the 12-second timer bounds the wait.
   */
  private _closeOnceSeen(): void {
    if (GameScene.GetMap().isComplete) this.CloseSelf();
    else this.AddTimer(250, 1, this._closeOnceSeen);
  }

  override OnClose(): void {
    for (const text of [this.line0, this.line1, this.line2]) Tween.removeTweens(text);
    // The condition keeps a guide that is at another level from being set back to the fight.
    if (FightGuideConfig.GuideLv === FightGuideLv.Story) FightGuideConfig.GuideLv = FightGuideLv.Fight;
  }
}
