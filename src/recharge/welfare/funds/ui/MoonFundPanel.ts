/*
 * Shows the monthly fund with the reward of its purchase and a grid of its days. Opening it fills
 * both lists and connects the controls; each refresh then chooses between buying, claiming the
 * purchase reward and the mark that it was taken. Taps on days go to claimDay, which keeps their
 * order. Payment takes its id from the running activity, while claims go through JLMYModel.
 */
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group } from '../../../../engine/ui/Group';
import { gridList, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { askForSupremeCard, hasSupremeCard } from '../../supremeCard';
import { firstRewardsOf } from '../JLMYModel';
import { claimDay, fundActivity, isMoonFundShown, offeredFund } from '../moonDays';
import type { FundDayRow } from '../tables';
import { fundPageSkin } from './fundPage';
import { JLMYDayItem } from './JLMYDayItem';

/**
 * Shared by the buttons for buying and claiming, which lie on top of each other; SetInfo shows one
 * at most.
 */
const action = { right: 20, y: 40, width: 184, height: 92 } as const;

const MoonFundSkin = fundPageSkin(
  'MoonFundSkin',
  'ui_jj_bg_yjj',
  group(
    { x: 12, y: 308, width: 696, height: 172 },
    image({ source: pictures.panel, ...whole }),
    label({ text: '激活立得', look: 'heading', size: 22, x: 24, y: 16, wordWrap: false }),
    rowList('firstList', { itemRenderer: ItemBaseNotName, gap: 10, x: 24, y: 56 }),
    dottedButton('btnRecharge', action),
    dottedButton('btnGet', { label: '领取', ...action }),
    image('imgGet', { source: 'tyzy_syicon_ylq', right: 54, y: 56, width: 116, height: 60 }),
    group('descGroup', { right: 20, y: 10, width: 400, height: 28 }, label('descLabel', { right: 0, wordWrap: false })),
  ),
  scroller(
    { x: 12, top: 490, width: 696, bottom: 10 },
    gridList('list', { itemRenderer: JLMYDayItem, columns: 6, horizontalGap: 2, verticalGap: 4 }),
  ),
);

/** Id of the fund for the payment; 0 while it is not offered. */
function payId(): number {
  // Only the first entry of the activity's configuration counts. If the activity is not running
  // there is none, and the id becomes 0.
  const [offer] = fundActivity()?.GetConfig() ?? [];
  return (offer as { rechargeid: number } | undefined)?.rechargeid ?? 0;
}

const [textColor, countColor] = [0xe8dfd5, 0x54de6a];

/** The monthly fund: bought once, it pays each day on which the player signs in. */
export class MoonFundPanel extends skinned(BaseView, MoonFundSkin) {
  static override NAME = '月基金';
  static override TITLE = '福利';
  static override TAG = TagType.JunLinManYue;
  static override ICON = 'tyzy_yjj';

  static IsShowTar = isMoonFundShown;

  override OnOpen(): void {
    // The rows come straight from the table, without a state; JLMYDayItem works that out for each
    // day.
    this.list.dataProvider = GG.Config.MoonRewardConfig?.[offeredFund] ?? [];
    this.firstList.dataProvider = firstRewardsOf(offeredFund);
    this.AddClick(this.btnRecharge, this._buy);
    this.AddClick(this.btnGet, () => GG.JLMYModel.sendGetFirstActReward(offeredFund));
    // The whole row is passed on, since claimDay needs both the kind of fund and the number of the
    // day.
    this.AddItemClick(this.list, ({ item }: ListItemEvent<FundDayRow>) => claimDay(item));
    this.follow(this.SetInfo);
  }

  SetInfo(): void {
    // Being bought and having taken the purchase reward are separate facts: between them lies the
    // time in which the claim button shows.
    const isBought = GG.JLMYModel.isHadBuy(offeredFund);
    const isGet = GG.JLMYModel.isGet(offeredFund);
    this.btnRecharge.visible = this.descGroup.visible = !isBought;
    const { cash } = GG.Config.PayItemsConfig?.[payId()] ?? {};
    // The price goes on a second line, and is left out if no payment entry is found for the id.
    this.btnRecharge.label = cash ? `激活领取\n${cash}元` : '激活领取';
    // Grey if the activity that offers the fund has ended.
    UIHelper.setGray(this.btnRecharge, cash !== undefined);
    // The dot goes with the button, because a visible claim button means that a reward is waiting.
    this.btnGet.visible = this.btnGet.redPoint.visible = isBought && !isGet;
    this.imgGet.visible = isGet;
    this._showDaysBefore();
  }

  /** Days that count already, for whoever buys the fund now. */
  private _showDaysBefore(): void {
    // Missing data counts as 0 days, but the text then stays empty because of the check below.
    const { status, daycnt = 0 } = GG.FuliModel.monthFoundationInfo ?? {};
    const { addColor } = StringUtils;
    const text = addColor('当前累计奖励天数：', textColor) + addColor(`${daycnt}天`, countColor);
    // Needs the server's message with a status of 0 or none. With 4 days counted the text ends in
    // 4天; a status of 1 clears it.
    const isTold = GG.FuliModel.monthFoundationInfo && !status;
    // An empty text is set too, so an earlier number does not remain.
    this.descLabel.textFlow = TextFlowMaker.generateTextFlow(isTold ? text : '');
  }

  private _buy(): void {
    // Where paying is switched off, a tap does nothing, not even ask for the card.
    if (LocationProperty.UnRecharge()) return;
    // The supreme card is a condition for buying this fund: without it the player is asked to get
    // the card, and no payment starts.
    if (hasSupremeCard()) GG.RechargeModel.sendRecharge(payId());
    else askForSupremeCard();
  }
}
