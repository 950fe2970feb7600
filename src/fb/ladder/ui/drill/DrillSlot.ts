import { Component } from '../../../../engine/ui/Component';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';

export enum SlotState {
  Cleared,
  /** The first that was not cleared. */
  Next,
  /** Beyond it; not to be chosen yet. */
  Ahead,
}

const width = 170;
const buildings = ['zz_jianzhu', 'zz_jianzhu2', 'zz_jianzhu3', 'zz_jianzhu4', 'zz_jianzhu5'];

const DrillSlotSkin = skin(
  'DrillSlotSkin',
  { width, height: 180, touchChildren: false },
  image('imgChosen', { width, height: 140 }),
  image('imgBuilding', { width, height: 140 }),
  image('imgBg', { width, height: 40, bottom: 0 }),
  label('lbLevel', { look: 'outlined', horizontalCenter: 0, bottom: 6, wordWrap: false }),
  image('imgLock', { source: 'tyzy_suo', width: 40, height: 46, horizontalCenter: 0, y: 62 }),
  image('imgCleared', { source: 'ui_ttt_ytg', width: 96, height: 50, horizontalCenter: 0, y: 56 }),
);

/** A level of the chapter, as a building on the sand. */
export class DrillSlot extends skinned(Component, DrillSlotSkin) {
  /** `place` is that in its chapter, from 0. */
  show(place: number, level: number, state: SlotState, isChosen: boolean): void {
    const isAhead = state === SlotState.Ahead;
    const building = buildings[place]!;
    this.touchEnabled = !isAhead;
    this.imgChosen.visible = isChosen;
    this.imgChosen.source = `${building}x`;
    this.imgBuilding.source = isAhead ? `${building}s` : building;
    this.imgBg.visible = !isAhead;
    this.imgBg.source = `zz_scyw_dt${place + 1}${isChosen ? 'l' : 'a'}`;
    this.lbLevel.text = `第${level}关`;
    this.imgLock.visible = isAhead;
    this.imgCleared.visible = state === SlotState.Cleared;
  }
}

export const drillSlot = part(DrillSlot);
