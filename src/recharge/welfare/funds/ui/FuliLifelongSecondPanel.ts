/*
 * Shows the growth fund to its owner or to a possible buyer: the rewards by level, the amounts
 * taken and left, and the number of buyers. Opening it connects the controls and the red dot, then
 * a refresh fills everything from the models. The list and the sums come from the same rewards, so
 * they agree with each other. From here the player can pay, see the rewards for everybody or open
 * the server-wide offer.
 */
import { GG } from '../../../../core/registry/GG';
import { group, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { TagType } from '../../../../redpoint/constants/TagType';
import { priceText } from '../../../../shared/trade/priceText';
import { BaseView } from '../../../../ui/framework/BaseView';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { dottedButton, entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { AllPeopleFund } from '../../../constants/AllPeopleFund';
import { FundKind, ownFund, sumFund } from '../fundRewards';
import { FuliLifeSecondItem } from './FuliLifeSecondItem';
import { fundPageSkin, fundRows } from './fundPage';

const line = { wordWrap: false } as const;
const place = { right: 20, verticalCenter: 0 } as const;

/**
 * The buy button and the picture for owners share one place, so only one of them may be visible.
 * The picture starts hidden, which leaves the button until the server has told of a purchase.
 */
const FuliLifelongSecondSkin = fundPageSkin(
  'FuliLifelongSecondSkin',
  'ui_jj_bg_czjj',
  entryButton('btnFuli', { icon: 'ui_zl_icon_flj', label: '全服福利', right: 16, y: 16 }),
  group(
    { x: 12, y: 308, width: 696, height: 108 },
    image({ source: pictures.panel, ...whole }),
    label({ text: '已领取', look: 'body', x: 24, y: 18, ...line }),
    label('GetNum', { text: '0', look: 'number', x: 110, y: 18, ...line }),
    label({ text: '可领取', look: 'body', x: 250, y: 18, ...line }),
    label('LeftNum', { text: '0', look: 'number', x: 336, y: 18, ...line }),
    row(
      { x: 24, y: 54 },
      label('lbBuyers', { height: 44, verticalAlign: 'middle', touchEnabled: true, ...line }),
      redPoint({}),
    ),
    group('buyBtn', { ...place, width: 180, height: 72 }, dottedButton('rechargeBtn', whole)),
    group(
      'Active',
      { ...place, width: 180, height: 60, visible: false },
      image({ source: 'ui_jj_ygm', width: 116, height: 60, horizontalCenter: 0 }),
    ),
  ),
  fundRows(FuliLifeSecondItem, 424),
);

/** The growth fund: bought once, it pays at the levels that its buyer reaches. */
export class FuliLifelongSecondPanel extends skinned(BaseView, FuliLifelongSecondSkin) {
  static override TITLE = '基金';
  static override NAME = '基金';
  static override TAG = TagType.JJEQ;

  override OnOpen(): void {
    // The id is looked up at the tap, not when the page opens, so it comes from the table as it is
    // then.
    this.AddClick(this.rechargeBtn, () => GG.RechargeModel.sendRecharge(payId()));
    this.AddClick(this.btnFuli, () => GG.ViewManager.open('WelfareFundPanel', AllPeopleFund.WELFAREFUND));
    this.AddClick(this.lbBuyers, () => GG.ViewManager.open('FuliLifelongNumPanel'));
    // The dot beside the number of buyers has the tag of the popup which that label opens.
    this.registerTag(TagType.QMFL, this.redPoint);
    this.follow(this.RefreshView);
  }

  RefreshView(): void {
    const rewards = ownFund(FundKind.ByLevel);
    this.list.dataProvider = rewards;
    this.rechargeBtn.label = priceText(payId());
    UIHelper.SetLinkStyleLabel(this.lbBuyers, `${GG.FuliModel.growfundcnt}人已购买`);
    this.btnFuli.redPoint.visible = GG.PeopleGroupModel.IsGroupRed(AllPeopleFund.WELFAREFUND);
    const { growfund } = GG.FuliModel;
    // Without the server's data all rows count as claimable and the purchase is unknown, so sums
    // and buttons stay as they are.
    if (!growfund) return;
    const { taken, total } = sumFund(rewards);
    const isBuyer = (growfund.active ?? 0) > 0;
    // With 110 of 360 taken, a buyer sees 110 and 250. Anybody else sees 0 and the full 360, as
    // what the purchase would bring.
    this.GetNum.text = String(isBuyer ? taken : 0);
    // What is left includes levels not reached yet, not just what can be claimed now.
    this.LeftNum.text = String(isBuyer ? total - taken : total);
    this.buyBtn.visible = !isBuyer;
    this.Active.visible = isBuyer;
  }
}

/**
 * Gives 0 while the table or its entry is missing.
 */
const payId = (): number => GG.Config.WelfareBaseConfig?.payid ?? 0;
