import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { PriceMode, priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { RUN } from '../JiangXingDropModel';
import { seeStarItem } from './RewardStarItem';

const JxRewardSkin = popupSkin(
  'JxRewardSkin',
  { title: '观星所得' },
  column('gpOne', { gap: 20, align: 'center' }, seeStarItem('star'), priceIcon('price')),
  scroller(
    'gpTen',
    { width: 520, height: 220 },
    gridList('list', { itemRenderer: ItemBaseNotName, columns: RUN / 2, gap: 14, padding: 6 }),
  ),
  row(
    { gap: 36 },
    button('btnClose', { label: '关闭', skinName: 'BlueButtonSkin', minWidth: 190 }),
    button('btnAgain', { minWidth: 190 }),
  ),
);

/** What gazing has brought, and the way to the next gaze. */
export class JxGetRewardPanel extends skinned(PopupView, JxRewardSkin) {
  override readonly showsGains = true;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnClose, this.CloseSelf);
    this.AddClick(this.btnAgain, this._again);
    this.follow(this.UpdateContent);
  }

  /** Some of the stars were decomposed meanwhile. */
  override OnClose(): void {
    super.OnClose();
    const model = GG.JiangXingDropModel;
    if (model.autoChange) GG.MessageCenter.dispatch(MessageDef.JX_RESLOVE_CLOSE);
    model.autoChange = false;
  }

  UpdateContent(): void {
    const { curSelect, starReward, rewardList, level, GetSeeStarCost } = GG.JiangXingDropModel;
    const isRun = curSelect === RUN;
    this.btnAgain.label = `观星${curSelect}次`;
    UIHelper.SetVisible(this.gpOne, !isRun);
    UIHelper.SetVisible(this.gpTen, isRun);
    this.list.dataProvider = rewardList;
    this.star.visible = starReward.length > 0;
    if (starReward[0]) this.star.data = starReward[0];
    const [cost] = GetSeeStarCost(level);
    if (cost) this.price.setCost(cost, PriceMode.Short);
  }

  private _again(): void {
    this.CloseSelf();
    if (GG.JiangXingDropModel.curSelect === RUN) GG.MessageCenter.dispatch(MessageDef.JXTEN_CLICK);
    else GG.JiangXingDropModel.sendseeStar(1);
  }
}
