import { Component } from '../../../../engine/ui/Component';
import { part, skinned } from '../../../../engine/ui/skin';
import { hideMarks, SiShuiGeneralSkin, showCard } from './generalCard';

/** A place for a general who is to set out. */
export class SiShuiFullItem extends skinned(Component, SiShuiGeneralSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    hideMarks(this);
  }

  /** 0 for a free place. */
  SetItemInfo(id: number): void {
    this.imgAdd.visible = id === 0;
    for (const shown of [this.star, this.imgCamp, this.lbLevel]) shown.visible = id !== 0;
    this.icon.setItemImg('');
    this.icon.SetQuality(0);
    showCard(this, id);
  }
}

export const siShuiFullItem = part(SiShuiFullItem);
