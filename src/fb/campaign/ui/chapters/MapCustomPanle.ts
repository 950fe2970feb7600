/*
 * Shows the present chapter as a map of five stages with a marker on the player's own, above a
 * panel with the boss and the waves beaten so far. OnOpen wires the buttons, and _show redraws map
 * and panel from GG.UserFb. Beside this runs a countdown, switched by the box, that sends the
 * player to the boss when it ends. Its state is split: the choice is kept in GG.UserFb, the
 * seconds left in this page.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { TimerManager } from '../../../../core/timer/TimerManager';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import { checkBox } from '../../../../engine/ui/CheckBox';
import { ProgressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { part, skinned } from '../../../../engine/ui/skin';
import { BagFullTipsPanel } from '../../../../shared/items/BagFullTipsPanel';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { panel } from '../../../../ui/widgets/small/panel';
import { chapterNow, chaptersOf, headOfBoss, isBossReady, placeInChapter } from '../../chapters';
import { challengeBoss, helpBeginner } from './challenge';
import { mapHeadIconPanle } from './MapHeadIconPanle';

/** Where the marker stands at each of the chapter's stages. */
const places = [
  [348, 107],
  [51, 132],
  [205, 448],
  [464, 635],
  [455, 353],
] as const;
/**
 * Equals the height in the marker's own skin. Places give the marker's top left corner, so this is
 * added to find where its tip points.
 */
const markerHeight = 84;

/**
 * At stage 1 the marker is at 348, 107 and the dot at 334, 177. Both have their middle at x 384,
 * and the marker's foot at y 191 reaches into the dot. The type parameter keeps the part's name
 * literal, so that the page knows stage1 to stage5 as fields.
 */
const stage = <At extends 1 | 2 | 3 | 4 | 5>(at: At) => {
  const [x, y] = places[at - 1]!;
  return image(`stage${at}`, { source: 'ui_gk_dian', x: x - 14, y: y + markerHeight - 14, width: 100, height: 60 });
};

const MapCustomSkin = pageSkin(
  'MapCustomSkin',
  ...inMiddle(
    0,
    815,
    image({ source: 'ui_gk_ditu', x: 10, y: 8, width: 700, height: 800 }),
    stage(1),
    stage(2),
    stage(3),
    stage(4),
    stage(5),
    mapHeadIconPanle('marker'),
    label('lbChapter', { look: 'title', x: 40, y: 28, wordWrap: false }),
    label('lbPlace', { look: 'title', right: 40, y: 28, wordWrap: false }),
    panel(
      { x: 10, y: 820, width: 700, height: 236 },
      image('imgHead', { x: 24, y: 22, width: 96, height: 96 }),
      label('lbName', { look: 'heading', x: 140, y: 24, wordWrap: false }),
      label('lbTask', { x: 140, y: 68, wordWrap: false }),
      part(ProgressBar)('bar', { x: 320, y: 66, width: 200, height: 28 }),
      button('btnMore', { label: '更多', skinName: 'BlueButtonSkin', right: 20, y: 18, width: 140 }),
      button('btnDetails', { label: '详情', skinName: 'BlueButtonSkin', right: 20, y: 90, width: 140 }),
      checkBox('boxAuto', { label: '自动', x: 24, y: 152 }),
      button('btnGo', { label: '挑战首领', x: 260, y: 152 }),
    ),
  ),
);

/** The five stages of the chapter, and the boss of the present one, who can be challenged by itself once. */
export class MapCustomPanle extends skinned(BaseView, MapCustomSkin) {
  static override NAME = '关卡首领';
  static override TITLE = '关卡';
  static override ICON = 'sl_qm';

  /** Seconds until the boss is challenged automatically: once for each visit, whether the waves are beaten or not. */
  private _seconds = 10;

  override OnOpen(): void {
    this.AddClick(this.btnMore, () => GG.ViewManager.open('CustomEMeypPanle', chaptersOf(chapterNow()?.Stateid ?? 0)));
    this.AddClick(this.btnDetails, () => GG.ViewManager.open('CustomDetailtPanle'));
    this.AddClick(this.btnGo, challengeBoss);
    this.AddChange(this.boxAuto, this._switchAuto);
    this.boxAuto.selected = GG.UserFb.customAutoBool;
    // A choice saved earlier starts the countdown at opening, without a tap on the box.
    if (this.boxAuto.selected) this._startCountdown();
    // The marker neither picks its head nor moves until this call.
    this.marker.onUpdate();
    this.follow(this._show);
    helpBeginner();
  }

  private _show(): void {
    const { guanqiaID, killMonsterCount, bossNeedWave } = GG.UserFb;
    // The place must be from 1 to 5, because _showPlace takes its coordinates without a check and
    // would throw on any other.
    this._showPlace(placeInChapter(guanqiaID));
    const chapter = chapterNow();
    // Without a chapter the names and the head stay as they were, while the progress below is
    // still updated.
    if (chapter) {
      this.lbChapter.text = chapter.name;
      this.lbName.text = chapter.named;
      this.imgHead.source = headOfBoss(chapter);
    }
    this.lbTask.text = isBossReady() ? '杀敌波数已完成' : '击杀敌波数';
    this.bar.maximum = bossNeedWave;
    this.bar.value = killMonsterCount;
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnGo };
  }

  private _showPlace(place: number): void {
    const [x, y] = places[place - 1]!;
    Object.assign(this.marker, { x, y });
    this.lbPlace.text = CommonUtils.Int2String(place);
    // All five are set each time, so the dot of the stage just left loses its mark. The constant
    // tuple keeps the numbers literal, which the typed field names need.
    for (const at of [1, 2, 3, 4, 5] as const) {
      this[`stage${at}`].source = at === place ? 'ui_gk_dian2' : 'ui_gk_dian';
    }
  }

  /**
   * Unticking stops the timer but keeps the seconds: switched off after four of them, the
   * countdown later goes on from 6, not from 10.
   */
  private _switchAuto(): void {
    GG.UserFb.customAutoBool = this.boxAuto.selected;
    if (this.boxAuto.selected) this._startCountdown();
    else TimerManager.ins().remove(this._count, this);
  }

  private _startCountdown(): void {
    // The timer repeats as often as there are seconds left, so its last tick brings them to zero.
    // Once they are used up, ticking the box starts nothing.
    if (this._seconds) this.AddTimer(1000, this._seconds, this._count);
  }

  private _count(): void {
    // The first tick turns 10 into 9 and shows "9s自动"; the tenth reaches 0 and shows the plain
    // label again.
    this._seconds--;
    this.boxAuto.label = this._seconds ? `${this._seconds}s自动` : '自动';
    // The seconds are tested first, so the bag is looked at on the last tick alone and its window
    // can't come up every second.
    if (!this._seconds && BagFullTipsPanel.Open()) GG.getFightModel()?.sendBoss();
  }
}
