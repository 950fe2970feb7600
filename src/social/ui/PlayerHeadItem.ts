import type { Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { whole } from '../../ui/framework/skinParts';

declare module '../../config/tables' {
  interface ConfigTables {
    /** Frames for the player's head. */
    ChangeAvatarConfig: Table<{ icon: string }>;
  }
}

export const PlayerHeadItemSkin = skin(
  'PlayerHeadItemSkin',
  { width: 96, height: 96 },
  image('face', { left: 6, right: 6, top: 6, bottom: 6 }),
  image('frame', { source: 'ui_zjm_txk', ...whole }),
);

/** The head of a player in its frame. */
export class PlayerHeadItem extends skinned(Component, PlayerHeadItemSkin) {
  SetHeadInfo(sex: number, frameId = 0): void {
    this.SetHeadIcon(sex);
    const frame = GG.Config.ChangeAvatarConfig?.[frameId]?.icon;
    if (frame) this.frame.source = frame;
  }

  SetHeadIcon(sex: number): void {
    this.face.source = sex ? 'ui_zjm_nvzj' : 'ui_zjm_nanzj';
  }

  SetMyHeadInfo(): void {
    this.SetHeadInfo(GG.actorModel.sex);
  }
}

export const playerHeadItem = part(PlayerHeadItem);
