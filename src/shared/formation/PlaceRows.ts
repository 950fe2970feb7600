/*
 * Draws the formation as two rows of places, the battle line above the assistants, and reports
 * taps on open ones. show() stores the chosen position and rebuilds both lists from the ids in
 * GeneralModel and the locks from placeLocks. A tap does not move the choice here: the owner hears
 * of it through onChoose and has to call show() again for the frame to follow. Changes to isJX and
 * hasDots also take effect at the next show().
 */
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import type { ListItemEvent } from '../../engine/ui/events';
import { rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { Component } from '../../ui/framework/Component';
import { whole } from '../../ui/framework/skinParts';
import { ViewIndexDef } from '../../ui/navigation/constants/ViewIndexDef';
import { NewActivityJumpAssist } from '../activities/NewActivityJumpAssist';
import { GeneralZhenRongHeadItem, type LineupPlace } from './GeneralZhenRongHeadItem';
import { explainLockedPlace } from './lockedPlace';
import { placeLocks } from './openPlaces';

const heads = { itemRenderer: GeneralZhenRongHeadItem, gap: 8, x: 92 };
const title = { look: 'heading', x: 0, width: 92, textAlign: 'center' } as const;
const bubble = { label: '充值解锁', skinName: 'GreenButtonSkin', right: 8, width: 150, height: 48, visible: false };

const PlaceRowsSkin = skin(
  'PlaceRowsSkin',
  { width: 696, height: 276 },
  image({ source: pictures.panel, ...whole }),
  label({ ...title, text: '上阵', y: 58 }),
  rowList('mainList', { ...heads, y: 18 }),
  label({ ...title, text: '助阵', y: 186 }),
  rowList('subList', { ...heads, y: 146 }),
  button('btnTopBubble', { ...bubble, y: 50 }),
  button('btnBottomBubble', { ...bubble, y: 178 }),
);

/**
 * Length of a row, and so the offset of the assistants: index 2 among them is position 1 * 5 + 2 =
 * 7. GeneralZhenRongHeadItem computes positions with the same number, so the two must agree.
 */
const half = 5;

/** The ten places of the formation, from 0 to 9, one of which is chosen. */
export class PlaceRows extends skinned(Component, PlaceRowsSkin) {
  /** Called when the player taps another open place: its number, and who stands there, 0 for nobody. */
  onChoose: ((position: number, dbid: number) => void) | undefined;
  /** The red dots are about stars, not about treasures. */
  isJX = false;
  /** Whether heads have red dots at all. */
  hasDots = true;
  private _position = 0;

  show(position: number): void {
    const { GeneralModel: model } = GG;
    // Must come before the lists are built, because _placesOf compares each place with it.
    this._position = position;
    this.mainList.dataProvider = this._placesOf(0, model.mBattleList);
    this.subList.dataProvider = this._placesOf(1, model.mSZAssistBattleList);
    this.btnTopBubble.visible = isOffered(DeblockingType.TYPE_2004);
    this.btnBottomBubble.visible = isOffered(DeblockingType.TYPE_2108);
  }

  protected override addEvents(): void {
    for (const button of [this.btnTopBubble, this.btnBottomBubble]) this.AddClick(button, openRecharge);
    // The order of this array gives the type: 0 for mainList and 1 for subList, matching what
    // show() passes to _placesOf.
    [this.mainList, this.subList].forEach((list, type) => {
      this.AddItemClick(list, ({ item, itemIndex }: ListItemEvent<LineupPlace>) =>
        this._tapPlace(item, type * half + itemIndex),
      );
    });
  }

  private _placesOf(type: 0 | 1, dbids: readonly number[]): LineupPlace[] {
    // placeLocks puts the open places first. If two functions are still locked, the row reads 0,
    // 0, 0 and then the two function ids, whichever places those ids were configured for.
    return placeLocks(type === 1).map((deblockId, idx) => {
      const isChoose = this._position === type * half + idx;
      // An idx of -1 makes hasWork in the head return false at once, which is how hasDots turns
      // the dots off.
      const place = { type, idx: this.hasDots ? idx : -1, isJX: this.isJX };
      return { ...place, dbid: dbids[idx] ?? 0, isChoose, deblockId };
    });
  }

  private _tapPlace({ dbid, deblockId }: LineupPlace, position: number): void {
    // The chosen place is tested before the lock, so tapping it again neither explains anything
    // nor calls onChoose.
    if (position === this._position) return;
    if (deblockId) explainLockedPlace(deblockId);
    else this.onChoose?.(position, dbid);
  }
}

/**
 * The button appears while the function is still locked, and not at all when UnRecharge() holds.
 */
const isOffered = (functionId: number): boolean =>
  !LocationProperty.UnRecharge() && !Deblocking.Check(functionId, true);

/** Some places open for those who recharge. */
function openRecharge(): void {
  // Players with no recharge total are sent to the first-named window. The others are taken to the
  // activity, with ZhuzaiMainWin as the fallback when that jump reports failure.
  if (GG.RechargeModel.getTotalMoney() <= 0) GG.ViewManager.open('NewRechargeAwardPanel');
  else if (!NewActivityJumpAssist.JumpToWin(ViewIndexDef.TYPE_4025, false)) GG.ViewManager.open('ZhuzaiMainWin');
}

export const placeRows = part(PlaceRows);
