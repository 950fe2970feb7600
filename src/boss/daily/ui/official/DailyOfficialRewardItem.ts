import type { OfficialRow } from '../../../../actor/tables';
import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';

export const taken = 'tyzy_syicon_ylq';
export const notYet = 'tyzy_syicon_wdc';

const DailyOfficialRewardItemSkin = skin(
  'DailyOfficialRewardItemSkin',
  { width: 616, height: 116 },
  image({ source: pictures.row, ...whole }),
  image('imgTag', { x: 12, width: 130, height: 44, verticalCenter: 0 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 156, verticalCenter: 0, scaleX: 0.9, scaleY: 0.9 }),
  dottedButton('btnTake', { label: '领 取', right: 16, verticalCenter: 0 }),
  image('imgState', { right: 32, verticalCenter: 0 }),
);

/** What a rank gives once. */
export class DailyOfficialRewardItem extends skinned(ItemRenderer<OfficialRow>, DailyOfficialRewardItemSkin) {
  protected override dataChanged(): void {
    const { id, firstreward = [], tag = '' } = this.data;
    const { lv, rewardNum } = GG.UserPosition;
    this.list.dataProvider = firstreward;
    this.imgTag.source = tag;
    const canTake = id <= lv && id > rewardNum;
    this.btnTake.visible = canTake;
    // They are taken one after the other.
    this.btnTake.redPoint.visible = id === rewardNum + 1;
    this.imgState.visible = !canTake;
    this.imgState.source = id <= rewardNum ? taken : notYet;
  }

  protected override addEvents(): void {
    this.AddClick(this.btnTake, () => {
      if (this.data.id > GG.UserPosition.rewardNum + 1) GG.UserTips.InfoTip('请先领取前一职位奖励');
      else GG.UserPosition.SendGainReward();
    });
  }
}
