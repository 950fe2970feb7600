/*
 * Runs the prize wheel: a tap asks the server for a draw, and the answer comes back as
 * GGZJ_LOTTERY_UPDATE and starts _spin. The prize is held in _held while the wheel turns, _stopAt
 * gives it, and _rest makes the window ready again. While _isSpinning is set, _show leaves the
 * count and the marks alone, so the result is not revealed early. With the box for skipping
 * ticked, the same two steps run at once without the tween.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { Ease, Tween } from '../../../../engine/time/tween';
import { button } from '../../../../engine/ui/Button';
import { checkBox } from '../../../../engine/ui/CheckBox';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { type GGZJLotteryItem, ggzjLotteryItem } from './GGZJLotteryItem';

const sectors = 10;
/** Degrees. The first sector begins at the top, and a pointer stands there. */
const sectorAngle = 360 / sectors;
/**
 * Sectors count from 1, so sector 1 starts at 0 degrees and sector 3 at 72.
 */
const angleOf = (sector: number): number => sectorAngle * (sector - 1);
const turns = 3;
const spinTime = 1000;
/** How long the prize can be seen before the wheel is ready again. */
const restTime = 1300;

const size = 560;
const middle = size / 2;
const wheelPlace = { x: middle, y: middle, width: size, height: size, anchorOffsetX: middle, anchorOffsetY: middle };

/** A prize stands upright when its sector is at the top. */
function prize(at: number) {
  // Aims at the middle of the sector, and `at` counts from 0. For the first one the rotation is 18
  // degrees, which puts the item at about x 341, y 94, right of the top.
  const rotation = angleOf(at + 1) + sectorAngle / 2;
  const angle = (rotation * Math.PI) / 180;
  return ggzjLotteryItem({
    x: middle + 196 * Math.sin(angle),
    y: middle - 196 * Math.cos(angle),
    rotation,
    scaleX: 0.86,
    scaleY: 0.86,
  });
}

const SpinButtonSkin = skin(
  'SpinButtonSkin',
  { width: 150, height: 150 },
  image('background', { source: 'ui_ggzj_chou', ...whole }),
).withStates({ down: { background: { alpha: 0.8 } } });

const GGZJLotterySkin = popupSkin(
  'GGZJLotterySkin',
  { title: '幸运转盘', width: 644, gap: 14 },
  label('lbCount', { wordWrap: false }),
  group(
    { width: size, height: size },
    group(
      'wheel',
      wheelPlace,
      image({ source: 'ui_ggzj_pan', width: size, height: size }),
      image('imgChosen', { source: 'ui_ggzj_xuanzhong', ...wheelPlace }),
      group('prizes', { width: size, height: size }, ...Array.from({ length: sectors }, (_, at) => prize(at))),
    ),
    image({ source: 'ui_ggzj_zhizhen', width: 60, height: 70, horizontalCenter: 0, y: -14 }),
    button('btnSpin', { skinName: SpinButtonSkin.name, horizontalCenter: 0, verticalCenter: 0 }),
  ),
  checkBox('boxSkip', { label: '跳过动画' }),
);

/** The wheel of prizes: a draw for each pass that was taken, and a new wheel after ten. */
export class GGZJLotteryWin extends skinned(PopupView, GGZJLotterySkin) {
  private _isSpinning = false;
  /** The prize that was drawn, until the wheel stops. */
  private _held: readonly Cost[] | undefined;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GGZJ_LOTTERY_UPDATE, this._spin);
    this.AddClick(this.btnSpin, this._draw);
    this.imgChosen.visible = false;
    this.follow(this._show);
  }

  override OnClose(): void {
    Tween.removeTweens(this.wheel);
    // Without this _show would return early if the same window were opened again after closing in
    // mid-spin.
    this._isSpinning = false;
    // The tween that would have given the prize is gone, so it is given here.
    this._giveHeld();
  }

  private _draw(): void {
    if (!GG.GGZJModel.drawsLeft) GG.UserTips.InfoTip('次数不足');
    else if (this._isSpinning) GG.UserTips.InfoTip('等待抽奖完成');
    else GG.GGZJModel.SendLotteryAward();
  }

  /** Sweeps of other dungeons use the same message, but without a sector. */
  private _spin(sector: number | undefined, rewards: readonly Cost[] = []): void {
    // Sectors 1 to 10 pass; undefined, 0 and 11 leave the wheel and a held prize untouched.
    if (!sector || sector < 1 || sector > sectors) return;
    // A draw that arrives during a spin would overwrite the held prize, so that one is given
    // first.
    this._giveHeld();
    this._held = rewards;
    Tween.removeTweens(this.wheel);
    // The highlight is a child of the wheel and turns with it, so its angle is relative to the
    // wheel.
    this.imgChosen.rotation = angleOf(sector);
    // Turning back by the middle of the sector brings it under the pointer: sector 3 gives -72 -
    // 18 = -90. The tween adds 1080 degrees and ends at 990, which looks the same.
    const target = -angleOf(sector) - sectorAngle / 2;
    if (this.boxSkip.selected) {
      this._stopAt(target);
      this._rest();
      return;
    }
    this._isSpinning = true;
    Tween.get(this.wheel)
      .to({ rotation: target + 360 * turns }, spinTime, Ease.sineInOut)
      .call(this._stopAt, this, target)
      .wait(restTime)
      .call(this._rest, this);
  }

  private _stopAt(rotation: number): void {
    // Sets the bare angle without the added turns, -90 instead of 990 for sector 3.
    this.wheel.rotation = rotation;
    this.imgChosen.visible = true;
    this._giveHeld();
  }

  private _rest(): void {
    // Must be cleared before _show runs, which otherwise returns at once.
    this._isSpinning = false;
    this.imgChosen.visible = false;
    // Runs _show anew, since a run during the spin returned before it read the model.
    this.follow(this._show);
    if (GG.GGZJModel.isWheelNew) this.wheel.rotation = 0;
  }

  /**
   * Clearing _held makes further calls harmless, so the stop, the next draw and closing can all
   * call this and a prize is shown once.
   */
  private _giveHeld(): void {
    if (this._held) GG.UserTips.showGetRewardTips(this._held);
    this._held = undefined;
  }

  /** What was drawn is not seen before the wheel stops. */
  private _show(): void {
    if (this._isSpinning) return;
    const model = GG.GGZJModel;
    // Without a row for this wheel the list is empty, and the sectors hide their items.
    const prizes = GG.Config.HeavenfbRewardConfig[model.wheel]?.text ?? [];
    this.lbCount.textFlow = TextFlowMaker.generateTextFlow(`剩余次数:|C:0x46fe3d:&T:${model.drawsLeft}|`);
    this.prizes.children.forEach((child, at) => {
      // Children count from 0 but sectors from 1, hence at + 1 for isDrawn.
      (child as GGZJLotteryItem).data = { reward: prizes[at], gainedFlag: model.isDrawn(at + 1) };
    });
  }
}
