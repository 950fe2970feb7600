import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { whole } from '../../ui/framework/skinParts';
import { UIHelper } from '../../ui/widgets/UIHelper';

const emptySeat = -1;
const plainFrame = 'ui_zjm_txk';

export const PlayerHeadItemSkin = skin(
  'PlayerHeadItemSkin',
  { width: 96, height: 96 },
  image('headIcon', { left: 6, right: 6, top: 6, bottom: 6 }),
  image('headKuang', { source: plainFrame, ...whole }),
);

/** The head of a player in the frame that he has chosen. */
export class PlayerHeadItem extends skinned(Component, PlayerHeadItemSkin) {
  /** An unknown frame is the plain one. With null the frame stays as it is. */
  SetHeadInfo(sex: number, frameId: number | null = 0): void {
    this.SetHeadIcon(sex);
    if (frameId !== null) this.headKuang.source = GG.Config.ChangeAvatarConfig?.[frameId]?.icon || plainFrame;
  }

  /** -1 stands for a free seat. */
  SetHeadIcon(sex: number): void {
    if (sex === emptySeat) this.headIcon.source = 'ui_wjfb_jiahao';
    else this.headIcon.source = sex === 0 || sex === 1 ? ResDataPath.GetRoundHeadImgName(sex) : '';
  }

  SetMyHeadInfo(): void {
    this.SetHeadInfo(GG.actorModel.sex, GG.PlayerInfoModel.curHeadKuangId);
  }

  SetHeadGray(isGray: boolean): void {
    for (const picture of [this.headIcon, this.headKuang]) UIHelper.SetGrayFilter(picture, isGray);
  }
}

export const playerHeadItem = part(PlayerHeadItem);
