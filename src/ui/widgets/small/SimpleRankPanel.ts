/*
 * An underlined label that `open` shows or hides by the actor's level, read at that moment only: a
 * later change of level has no effect until `open` runs again.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';

const firstLevel = 60;

const SimpleRankSkin = skin(
  'SimpleRankSkin',
  { minHeight: 44 },
  label('seeRank', { text: '查看排行', verticalCenter: 0 }),
);

/** Names a ranking to players who are far enough. */
export class SimpleRankPanel extends skinned(Component, SimpleRankSkin) {
  rankType = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Takes its words from the skin's label, so it must come after `super.childrenCreated()`.
    this.seeRank.textFlow = [{ text: this.seeRank.text, style: { underline: true } }];
  }

  open(): void {
    this.visible = GG.actorModel.level >= firstLevel;
  }

  close(): void {
    GG.MessageCenter.removeAll(this);
  }
}
