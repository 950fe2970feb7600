/*
 * Keeps the state of each group offer as the server reports it and derives from it whether a
 * reward can be taken. An init message replaces the whole map, later updates change single
 * entries, and both announce the change with the same event. The red-dot check then reads the map,
 * the configured thresholds and the player's own purchase, which other models hold.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { CommonZhanLingType } from '../events/constants/CommonZhanLingType';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { AllPeopleFund } from './constants/AllPeopleFund';
import './tables';

type Fund = Sproto['groupbuy_type_data'];

/** Nothing was taken, and everything. */
const [none, all] = [0, 3];

/** Offers that reward everybody when many have bought them, and those who did even more. */
export class PeopleGroupModel extends BaseSystem {
  readonly mGroupBuys = new Map<number, Fund>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_activity_init_groupbuy, ({ groupbuys = [] }) => {
      this.mGroupBuys.clear();
      for (const fund of groupbuys) this.mGroupBuys.set(fund.type ?? 0, fund);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_PEPGROUP);
    });
    this.regNetMsg(S2cProtocol.sc_activity_update_groupbuy, ({ type = 0, data, value }) => {
      const fund = this.mGroupBuys.get(type);
      if (!fund) return;
      // A missing list or a value of 0 keeps what was known, so an update may carry just one of
      // them.
      this.mGroupBuys.set(type, { type, data: data ?? fund.data, value: value || fund.value });
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_PEPGROUP);
    });
  }

  /** Whether a reward of the offer waits. */
  IsGroupRed(kind: AllPeopleFund): boolean {
    const { data = [], value = 0 } = this.mGroupBuys.get(kind) ?? {};
    const isBuyer = this.GetIsOpenReward(kind);
    return data.some(({ id = 0, status = none }) => {
      // Ids count from 1 and the rows from 0; without a row the threshold is infinite and nothing
      // waits.
      const needed = GG.Config.groupbuyOrderConfig?.[kind]?.[id - 1]?.buyCount ?? Infinity;
      // With enough buyers, status 0 waits for everybody, but status 1 only for a buyer.
      return value >= needed && (status === none || (isBuyer && status !== all));
    });
  }

  /** Whether the player has bought the offer himself. */
  GetIsOpenReward(kind: AllPeopleFund): boolean {
    if (kind === AllPeopleFund.WELFAREFUND) return (GG.FuliModel.growfund?.active ?? 0) > 0;
    if (kind === AllPeopleFund.PUTONGZHANLING) return GG.ZhanLingModel.unlockType > 0;
    return GG.ZhanLingModel.CheckIsAdvancedOrderByType(CommonZhanLingType.GGZJ1);
  }
}
