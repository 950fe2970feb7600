import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import type { CrossLevel } from '../../team/CrossTeamModel';

const CrossTeamItemSkin = skin(
  'CrossTeamItemSkin',
  { width: 186, height: 184, touchChildren: false },
  image('imgFace', { horizontalCenter: 0, y: 0, width: 150, height: 150 }),
  label('type', { look: 'outlined', size: 20, horizontalCenter: 0, y: 152, maxWidth: 184, wordWrap: false }),
);

/** Who holds a level of the dungeon. A tap chooses his place on the page. */
export class CrossTeamItem extends skinned(Component, CrossTeamItemSkin) {
  private _slot = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addEventListener(Touch.TAP, () => GG.MessageCenter.dispatch(MessageDef.CROSSTEAM_CLICK, this._slot), this);
  }

  /** Places beyond the last level stay empty. */
  show(level: CrossLevel | undefined, isChosen: boolean, slot: number): void {
    this._slot = slot;
    this.visible = level !== undefined;
    if (!level) return;
    this.imgFace.source = isChosen ? level.face.replace('-2', '-1') : level.face;
    this.type.text = level.title;
  }
}

export const crossTeamItem = part(CrossTeamItem);
