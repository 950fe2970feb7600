import { rowsOf } from '../../config/tables';
import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { SignKind } from '../constants/SignKind';
import '../host/tables';
import { readBoxes, type ShakeKind, shakeReward } from './daily/goldTree';
import { practiceReward } from './daily/practice';
import type { OnlineRewardRow } from './daily/tables';
import { FuliChecks } from './FuliChecks';
import { tell } from './FuliState';
import { FundKind } from './funds/fundRewards';
import { signRewards } from './signRewards';

const signEvents: Readonly<Record<SignKind, PlainEvent>> = {
  [SignKind.Day]: MessageDef.SING_SUCCEED,
  [SignKind.Repair]: MessageDef.SING_REPAIT_SUCCEED,
  [SignKind.Box]: MessageDef.SING_GETREWARD_SUCCEED,
};

/** Stores how often gifts for recharging have been taken. */
function noteTaken(gifts: Sproto['welfare_recharge_gift'][], index: number | undefined, rewardcnt = 0): void {
  const gift = gifts.find((one) => one.index === index);
  if (gift) gift.rewardcnt = rewardcnt;
}

/** The player's welfare: what the server tells, what follows from it, and what can be asked of the server. */
export class FuliModel extends FuliChecks {
  /** `index` is the day, or the signatures of the box. For a day that is worth twice as much its gains are doubled. */
  sendSignIn(kind: SignKind, index: number, isDouble = false): void {
    if (kind === SignKind.Repair && this.FuliData.repairSignTime > 0) return;
    const rewards = signRewards(kind === SignKind.Box, index, isDouble);
    this.Rpc(C2sProtocol.cs_welfare_signin_req, { rewardType: kind, index }, (reply) => {
      if (!reply?.ret) return;
      GG.UserTips.showGetRewardTips(rewards);
      tell(signEvents[kind]);
    });
  }

  /** Takes today's reward of a monthly card, on its first days with the first or second one of those that come once. */
  sendGetMon(type: number, withSecond: boolean, withThird: boolean): void {
    this.Rpc(C2sProtocol.cs_welfare_got_month_reward, { type }, (reply) => {
      const card = GG.Config.NewMonthCardConfig?.[type];
      if (!reply?.ret || !card) return;
      const { reward, reward2 = [], reward3 = [] } = card;
      const extras = [...(withSecond ? reward2.slice(0, 1) : []), ...(withThird ? reward3.slice(0, 1) : [])];
      GG.UserTips.showGetRewardTips([...reward, ...extras]);
    });
  }

  /** Starts a monthly card for which enough was recharged. */
  sendActiveMoonCard(type: number): void {
    this.Rpc(C2sProtocol.cs_welfare_active_month_card, { type });
  }

  /** Starts the card for life. */
  sendAcForeveryCard(): void {
    this.Rpc(C2sProtocol.cs_welfare_active_lift_card);
  }

  ActvLife(): void {
    tell(MessageDef.FULI_GET_LIFECARD_REWARD);
    this.sendAcForeveryCard();
  }

  /** Takes a level's reward of the card for life. */
  sendGetLife(id: number): void {
    this.Rpc(C2sProtocol.cs_welfare_got_life_long_reward, { id }, (reply) => {
      if (!reply?.ret) return;
      this.lifelongreward = reply.rewards ?? [];
      GG.UserTips.showGetRewardTips(GG.Config.LifeLongRewardConfig?.[id]?.reward);
      tell(MessageDef.FULI_GET_LIFECARD_REWARD);
    });
  }

  /** Asks how often each level's gift was taken on the server. */
  SendGetLvGiftData(): void {
    this.Rpc(C2sProtocol.cs_welfare_lv_nums);
  }

  /** Takes the gift of a level. Others may have been faster. */
  sendLvGiftBag(id: number): void {
    this.Rpc(C2sProtocol.cs_welfare_lv_reward, { no: id }, (reply) => {
      if (!reply?.ret) {
        // A refusal for any other reason is reported by the server.
        if (reply?.ret === false) GG.UserTips.showTips('领取人数已满');
        this.SendGetLvGiftData();
        return;
      }
      GG.UserTips.showTips('领取成功');
      GG.UserTips.showGetRewardTips(GG.Config.LvRewardConfig?.[id]?.reward);
      this.FuliData.lvMark = reply.lvReward ?? this.FuliData.lvMark;
      tell(MessageDef.FULI_GET_LVGIFT_SUCCEED);
    });
  }

  getWeekReward(index: number): void {
    this.Rpc(C2sProtocol.cs_welfare_got_week_recharge_reward, { index }, (reply) => {
      if (!reply?.ret) return;
      noteTaken(this.FuliData.weekrecharge, reply.index, reply.rewardcnt);
      tell(MessageDef.FULI_GET_GIFT_SUCCEED, index);
    });
  }

  getMonthReward(index: number): void {
    this.Rpc(C2sProtocol.cs_welfare_got_month_recharge_reward, { index }, (reply) => {
      if (!reply?.ret) return;
      noteTaken(this.FuliData.monthrecharge, reply.index, reply.rewardcnt);
      tell(MessageDef.FULI_GET_GIFT_SUCCEED, index);
    });
  }

  /** Takes a reward for recharging on so many days. */
  getLianXuReward(index: number): void {
    this.Rpc(C2sProtocol.cs_welfare_got_recharge_day_count, { index }, (reply) => {
      if (!reply?.ret) return;
      this.FuliData.rechargedayflag = reply.flag ?? 0;
      GG.UserTips.showGetRewardTips(GG.Config.EverRechargeConfig?.[index]?.reward);
      tell(MessageDef.FULI_GET_RECHARGEREWARD);
    });
  }

  buyPetShootGift(groupid: number, index: number): void {
    this.Rpc(C2sProtocol.cs_welfare_buy_hero_gift, { groupid, index });
  }

  /** Takes the gift for having signed in on so many days. */
  sendGetSevenReward(day: number): void {
    this.Rpc(C2sProtocol.cs_welfare_got_login_reward, { index: day }, (reply) => {
      if (!reply?.ret) return;
      this.FuliData.record = reply.flag ?? 0;
      GG.UserTips.showGetRewardTips(GG.Config.SevenDayConfig?.[day]?.rewards);
      tell(MessageDef.LOGINDAYGIF);
    });
  }

  /** Takes a reward of the growth fund: 1 for a level, 2 for the number of its buyers. */
  sendGetFund(rectype: number, index: number): void {
    const taken = () => (rectype === FundKind.ByLevel ? this.growfund?.lvreward : this.growfund?.ctreward);
    this.claims.send(
      `fund${rectype}.${index}`,
      () => this.Rpc(C2sProtocol.cs_welfare_rec_grow_fund_reward, { index, rectype }),
      () => (taken()?.includes(index) ? (GG.Config.Fund198Config?.[rectype as FundKind]?.[index]?.reward ?? []) : []),
    );
    tell(MessageDef.FULI_GET_FUND_REWARD);
  }

  SendRedeemCode(redeemcode: string): void {
    this.Rpc(C2sProtocol.cs_welfare_redeemcode, { redeemcode }, (reply) => {
      tell(MessageDef.FULI_GET_REDEEMCODE, reply);
    });
  }

  /** Takes a box for today's activity. */
  ReceiveItem(no: number): void {
    // Calculated before the request: the experience may raise the player's level, which has other rewards.
    const rewards = practiceReward(GG.Config.WelfareConfig, GG.actorModel.level, this.FuliData.avgLv);
    this.Rpc(C2sProtocol.cs_welfare_reward, { no }, (reply) => {
      if (!reply?.ret) return;
      this.FuliData.welfareReward = reply.welfareReward ?? 0;
      GG.UserTips.showGetRewardTips(rewards);
      tell(MessageDef.FULI_GET_RECEIVEITEMSIGN, reply);
    });
  }

  /** Opens a red packet, if nobody was faster. */
  ReceiveBribery(id: number): void {
    this.Rpc(C2sProtocol.cs_welfare_bonus_open, { id }, (data) =>
      tell(MessageDef.FULI_GET_RECEIVEBRIBERY, { id, data }),
    );
  }

  /** Takes gold for signing in. */
  GiveGold(index: number): void {
    this.claims.send(
      `gold${index}`,
      () => this.Rpc(C2sProtocol.cs_accu_login_get, { index }),
      () => (this.isReceiveGold(index) ? (GG.Config.PresentGoldConfig?.[index]?.item ?? []) : []),
    );
  }

  /** Shakes the gold tree. */
  playGold(type: number): void {
    const used = () => this.FuliData.shake[type - 1] ?? 0;
    const before = used();
    const rewards = shakeReward(GG.Config.yqsRewardConfig?.[GG.actorModel.level], type as ShakeKind);
    this.claims.send(
      `shake${type}`,
      () => this.Rpc(C2sProtocol.cs_cashCow_shake, { type }),
      () => (used() > before ? rewards : []),
    );
  }

  playGoldBox(boxid: number): void {
    this.claims.send(
      `box${boxid}`,
      () => this.Rpc(C2sProtocol.cs_cashCow_box_rewards, { boxid }),
      () => (readBoxes(this.FuliData.drawBin).next > boxid ? (GG.Config.CashCowBoxConfig?.[boxid]?.box ?? []) : []),
    );
  }

  /** Takes a reward for staying online; 0 takes all that wait. */
  SendGetOnlineAward(index: number): void {
    const isWanted = ({ id }: OnlineRewardRow) => (index ? id === index : this.IsDone(id));
    const rows = rowsOf(GG.Config.onlineRewardCardConfig).filter(
      (row) => isWanted(row) && !this.IsGetOnlineAwrad(row.id),
    );
    // All claims share one key, since a claim for all rewards includes the single ones.
    this.claims.send(
      'online',
      () => this.Rpc(C2sProtocol.cs_online_awrad, { index }),
      () => rows.flatMap(({ id, reward }) => (this.IsGetOnlineAwrad(id) ? reward : [])),
    );
  }

  /** Takes the reward for telling the real name (1) or a telephone (2). */
  phoneAndName(type: number): void {
    const { WelfareBaseConfig: rewards } = GG.Config;
    const isName = type === 1;
    const isTaken = () => (isName ? this.FuliData.RealNameAuth : this.FuliData.BindPhone) !== 0;
    this.claims.send(
      `identity${type}`,
      () => this.Rpc(C2sProtocol.cs_welfare_realname_reward, { type }),
      () => (isTaken() ? ((isName ? rewards?.verified : rewards?.bindingphone) ?? []) : []),
    );
  }

  /** Takes the reward for sharing the game (1), following it (2) or keeping it (3). */
  ShareOrFocus(rectype: 1 | 2 | 3): void {
    const { WelfareBaseConfig: rewards } = GG.Config;
    const { sharecnt } = this;
    const gains = {
      1: () => this.sharecnt < sharecnt && rewards?.sharereward,
      2: () => this.followwx !== 0 && rewards?.followreward,
      3: () => this.collect !== 0 && rewards?.storereward,
    }[rectype];
    this.claims.send(
      `platform${rectype}`,
      () => this.Rpc(C2sProtocol.cs_welfare_rec_extra_reward, { rectype }),
      () => gains() || [],
    );
  }

  /** Takes the reward for joining the group of players. */
  JoinQQ(): void {
    this.Rpc(C2sProtocol.cs_welfare_got_join_qq_reward, undefined, (reply) => {
      if (!reply?.ret) return;
      this.FuliData.JoinAuth = true;
      GG.UserTips.showGetRewardTips(GG.Config.WelfareBaseConfig?.rewardqqun);
      tell(MessageDef.FULI_GET_GIFT_SUCCEED);
    });
  }

  /** Asks for the number of the group in which players find help. */
  GetQQ(): void {
    this.Rpc(C2sProtocol.cs_welfare_qqgroup, undefined, (reply) => {
      this.FuliData.qqgroup = reply?.qqgroup ?? '';
      tell(MessageDef.FULI_GET_QQ_SUCCEED);
    });
  }
}
