/*
 * Lists the rewards of the dragon's treasure for one kind, either recharge tiers or boxes for
 * finished tasks. Opening the panel subscribes to the box and recharge updates and draws once;
 * each update then rebuilds the whole list from tables and model. The kind must be chosen through
 * setTitleImg before OnOpen, since the first drawing already depends on it.
 */
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { list } from '../../engine/ui/List';
import { image } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { DTRewardType } from '../constants/rewardKinds';
import { DTRewardItem, type EventReward } from './DTRewardItem';

const titles = { [DTRewardType.Awaken]: 'ui_lmmb_bt_lmjx', [DTRewardType.Pay]: 'ui_lmmb_bt_lcjl' };

const DTRewardSkin = popupSkin(
  'DTRewardSkin',
  { title: '奖励', width: 624, gap: 14 },
  image('imgTitle'),
  scroller({ width: 560, height: 640 }, list('list', { itemRenderer: DTRewardItem, gap: 8 })),
);

/** All rewards of one kind that the dragon's treasure has. What can be taken comes first. */
export class DTRewardPanel extends skinned(PopupView, DTRewardSkin) {
  private _kind = DTRewardType.Awaken;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.DRAGONTREASURE_BOX_UPDATE, this._show);
    this.observe(MessageDef.DRAGONTREASURE_RECHAR_UPDATE, this._show);
    // The observers answer later messages only, so the first drawing is called directly.
    this._show();
  }

  /** Says which rewards they are. */
  protected setTitleImg(kind: DTRewardType): void {
    // Changing the kind does not redraw the list; that happens at the next _show.
    this._kind = kind;
    this.imgTitle.source = titles[kind];
  }

  private _show(): void {
    const all = this._kind === DTRewardType.Pay ? ofPayments() : ofCount();
    // Becomes 1 for a reward that is reached and not taken, otherwise 0, so the difference below
    // puts the ones first.
    const isWaiting = ({ isReached, isTaken }: EventReward) => Number(isReached && !isTaken);
    // The sort is stable, so equal entries keep their ascending thresholds. With tiers 6, 30, 98
    // and 198, 98 recharged and 6 taken, the order is 30, 98, 6, 198.
    this.list.dataProvider = new ArrayCollection(all.sort((one, other) => isWaiting(other) - isWaiting(one)));
  }
}

function ofPayments(): EventReward[] {
  const { DragonTreasureModel: model } = GG;
  // Rows are those of the running event, looked up by m_ActId at each drawing.
  return rowsOf(GG.Config.DragonTreasurePayConfig?.[model.m_ActId])
    .sort((one, other) => one.pay - other.pay)
    .map(({ pay, reward = [], rewarddesc = '' }) => ({
      text: rewarddesc,
      rewards: reward,
      isReached: model.m_RecharMoney >= pay,
      isTaken: model.m_RecharNum.includes(pay),
      // The tier is claimed by its amount, the same value that m_RecharNum is searched for.
      take: () => model.SendRecharReward(pay),
    }));
}

function ofCount(): EventReward[] {
  const { DragonTreasureModel: model } = GG;
  return rowsOf(GG.Config.DragonTreasureFinishConfig?.[model.m_ActId])
    .sort((one, other) => one.number - other.number)
    .map(({ number, reward = [], rewarddesc = '' }) => ({
      text: rewarddesc,
      rewards: reward,
      isReached: model.m_FinishCount >= number,
      isTaken: model.m_BoxNum.includes(number),
      // The box is claimed by its number of tasks, the same value that m_BoxNum is searched for.
      take: () => model.SendBoxReward(number),
    }));
}
