import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBaseNotName, itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { AllPeopleFund } from '../../../constants/AllPeopleFund';
import { GroupStatus } from '../PeopleGroupModel';
import type { GroupStageRow } from '../tables';

export const stageWidth = 612;

/** What buyers of an offer get besides. Of the growth fund it is locked for the others. */
export class WFundItemBaseNotName extends ItemBaseNotName {
  protected override dataChanged(): void {
    super.dataChanged();
    const { kind }: { kind: AllPeopleFund } = this.data;
    const isLocked = kind === AllPeopleFund.WELFAREFUND && !GG.PeopleGroupModel.GetIsOpenReward(kind);
    this.itemIcon.setLCornerImg(isLocked ? 'ui_zl_icon_suo' : '');
  }
}

const caption = { look: 'note', y: 44, wordWrap: false } as const;
const action = { right: 16, verticalCenter: 18 } as const;

const WelfareFundItemSkin = skin(
  'WelfareFundItemSkin',
  { width: stageWidth, height: 176 },
  image({ source: pictures.row, ...whole }),
  label('lbTitle', { look: 'heading', size: 22, x: 18, y: 12, wordWrap: false }),
  label({ text: '全民奖励', x: 18, ...caption }),
  itemBaseNotName('item', { x: 18, y: 72 }),
  image('imgNorGet', { source: 'tyzy_syicon_ylq', x: 12, y: 92, width: 102, height: 52, touchEnabled: false }),
  label({ text: '购买专享', x: 136, ...caption }),
  rowList('itemList', { itemRenderer: WFundItemBaseNotName, gap: 8, x: 136, y: 72 }),
  dottedButton('getBtn', { label: '领取', width: 148, ...action }),
  image('imgLock', { source: 'ui_zl_suo', width: 76, height: 76, right: 52, verticalCenter: 18, touchEnabled: true }),
  image('imgGet', { source: 'tyzy_syicon_ylq', width: 116, height: 60, right: 32, verticalCenter: 18 }),
);

const lockTips: Readonly<Record<AllPeopleFund, string>> = {
  [AllPeopleFund.WELFAREFUND]: '购买基金才可解锁!',
  [AllPeopleFund.PUTONGZHANLING]: '购买荣耀圣令才可解锁!',
  [AllPeopleFund.ZHANJIANGZHANLING]: '购买斩将战令才可解锁!',
};

/** A number of purchases on the server, and its rewards. */
export class WelfareFundItem extends skinned(ItemRenderer<GroupStageRow>, WelfareFundItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.getBtn, this._claim);
    this.AddClick(this.imgLock, () => GG.UserTips.InfoTip(lockTips[this.data.type as AllPeopleFund]));
  }

  protected override dataChanged(): void {
    const { type, id, buyCount, reward, highreward } = this.data;
    const status = GG.PeopleGroupModel.statusOf(type, id);
    const isBuyer = GG.PeopleGroupModel.GetIsOpenReward(type);
    const hasOrdinary = status === GroupStatus.Ordinary || status === GroupStatus.All;
    const title = `全服购买达到${StringUtils.addColor(buyCount, Color.BlackFrameGreen)}次可领取`;
    this.lbTitle.textFlow = TextFlowMaker.generateTextFlow(title);
    this.item.data = reward[0];
    this.itemList.dataProvider = highreward.map((entry) => ({ ...entry, kind: type }));
    this.imgNorGet.visible = hasOrdinary;
    // Also when the season's pass that he had bought is over.
    this.imgGet.visible = status === GroupStatus.All;
    this.imgLock.visible = !isBuyer && status === GroupStatus.Ordinary;
    this.getBtn.visible = !this.imgGet.visible && !this.imgLock.visible;
    this.getBtn.redPoint.visible = this._isReached;
    UIHelper.SetGrayFilter(this.getBtn, !this._isReached);
  }

  private get _isReached(): boolean {
    const { value = 0 } = GG.PeopleGroupModel.mGroupBuys.get(this.data.type) ?? {};
    return value >= this.data.buyCount;
  }

  private _claim(): void {
    const { type, id } = this.data;
    if (!GG.PeopleGroupModel.mGroupBuys.has(type)) return;
    if (this._isReached) GG.PeopleGroupModel.SendGroup(type, id);
    else GG.UserTips.InfoTip('购买人数不达标!');
  }
}
