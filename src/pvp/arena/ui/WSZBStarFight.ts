/*
 * Shows the two matched sides before a battle and counts down to it. Opening fills both halves,
 * slides them in from opposite sides and starts a timer of one tick a second. The tick that
 * reaches zero calls the stored callback and closes the view. Closing by itself doesn't call the
 * callback.
 */
import { Ease, Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { type List, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { WSZBHeadItem } from './WSZBHeadItem';

type Side = Sproto['kfarena_match_info'];

/**
 * Slots in a line, filled or not.
 */
const generals = 5;
const seconds = 5;
/** Beyond the edges of the screen. */
const outside = 725;
/**
 * In milliseconds, so the halves are in place well before the first second has passed.
 */
const slideTime = 500;

const line = { horizontalCenter: 0, wordWrap: false } as const;
const half = { width: 720, height: 330 } as const;

const WSZBStarFightSkin = skin(
  'WSZBStarFightSkin',
  {},
  shade(0.8, true),
  group(
    { width: 720, height: 800, horizontalCenter: 0, verticalCenter: -20 },
    group(
      'topGp',
      { ...half, x: -outside, y: 0 },
      image({ source: 'ui_wszb_duizhen_1', ...whole }),
      label('playerName1', { look: 'title', ...line, y: 36 }),
      label('power1', { look: 'outlined', ...line, y: 82 }),
      rowList('fightList1', { itemRenderer: WSZBHeadItem, gap: 12, horizontalCenter: 0, y: 132 }),
    ),
    group(
      'bottomGp',
      { ...half, x: outside, y: 470 },
      image({ source: 'ui_wszb_duizhen_2', ...whole }),
      label('playerName2', { look: 'title', ...line, y: 54 }),
      label('power2', { look: 'outlined', ...line, y: 98 }),
      rowList('fightList2', { itemRenderer: WSZBHeadItem, gap: 12, horizontalCenter: 0, y: 146 }),
    ),
    image({ source: 'ui_wszb_vs', width: 150, height: 110, horizontalCenter: 0, y: 330 }),
    label('timeStr', { look: 'outlined', size: 24, ...line, y: 440 }),
  ),
);

/** Who is matched with whom. After some seconds the battle begins, and nothing keeps it from that. */
export class WSZBStarFight extends skinned(BaseEuiView, WSZBStarFightSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  private startTime = seconds;
  /**
   * Stays undefined unless both a callback and its owner were given; the countdown then ends with
   * closing alone.
   */
  private _begin: (() => void) | undefined;
  private _slides: Tween[] = [];

  /** `callback` is called on its owner when the time is over. */
  override OnOpen(own?: Side, enemy?: Side, callback?: (argument?: object) => void, owner?: object, argument?: object) {
    // Set again on opening, because the last countdown has left it at 0.
    this.startTime = seconds;
    this._begin = callback && owner && (() => callback.call(owner, argument));
    showSide(own, true, this.playerName1, this.power1, this.fightList1);
    showSide(enemy, false, this.playerName2, this.power2, this.fightList2);
    // The halves start at -725 and 725 and are 720 wide, so they begin just beyond the 720 wide
    // group and meet at 0. The tweens are kept so that closing can stop them.
    this._slides = [this.topGp, this.bottomGp].map((side) => Tween.get(side).to({ x: 0 }, slideTime, Ease.backOut));
    this._showTime();
    // The number of ticks must match startTime: five ticks show 4, 3, 2, 1 and 0, after the 5 that
    // is shown at once.
    this.AddTimer(1000, seconds, this._countDown);
  }

  override OnClose(): void {
    for (const slide of this._slides) slide.stop();
  }

  private _countDown(): void {
    this.startTime--;
    this._showTime();
    if (this.startTime > 0) return;
    // Called before closing, so the battle is asked for while this view is still open.
    this._begin?.();
    this.CloseSelf();
  }

  private _showTime(): void {
    this.timeStr.text = `开始倒计时：${this.startTime}`;
  }
}

/**
 * Without a side that half stays as the skin made it. Otherwise the list gets five entries, with 0
 * where a general is missing: three generals give three heads and two empty frames.
 */
function showSide(side: Side | undefined, isSelf: boolean, name: Label, power: Label, list: List): void {
  if (!side) return;
  name.text = `${side.name ?? ''} ${side.serverid ?? 0}服`;
  power.textFlow = [{ text: '战力：' }, { text: String(side.power ?? 0), style: { color: Color.GreenColor } }];
  list.dataProvider = Array.from({ length: generals }, (_, at) => ({ data: side.list?.[at] ?? 0, isSelf }));
}
