import { Checker } from '../../core/checks/Checker';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { MoneyConst } from '../../core/money/MoneyConst';
import { GG } from '../../core/registry/GG';
import { askMemberToPay } from '../ui/GuildPopup';

const highlight = '|C:0x0fc06&T:';
const price = (ingots: number) => `|C:0xd27701&T:${ingots}元宝|`;
const canPay = (ingots: number): boolean => Checker.Money(MoneyConst.yuanbao, ingots);
/** Percent that each step of the buff adds beyond those in the table. */
const usualGain = 20;

const lastDamage = () => CommonUtils.overLengthTwo(GG.GangModel.GangBossValue);

/** Whether nobody has defeated the boss of a chapter yet. */
const isUp = (chapter: number): boolean => chapter >= GG.GangModel.CurBoss;

/** Fights that the player may still buy. */
export const buyable = (): number => GG.Config.GuildChiefBaseConfig.buytimes - GG.GangModel.GangBossBuyCount;

/**
 * Purchases of members at the boss of a chapter, each after a question. Their success is shown once the server's data
 * confirm it: `check` is called with every message about the bosses.
 */
export class ChiefOrders {
  private _purchase: { hasCome: () => boolean; onCome: () => void } | undefined;

  check(): void {
    const { _purchase: purchase } = this;
    if (!purchase?.hasCome()) return;
    this._purchase = undefined;
    purchase.onCome();
  }

  /** One more fight. */
  buy(): void {
    askMemberToPay(buyText(), () => this._buy());
  }

  /** One more fight, which is settled at once. */
  buyAndSweep(chapter: number): void {
    const text = `${buyText()}（按照上次的伤害量${highlight}${lastDamage()}|进行结算）`;
    askMemberToPay(
      text,
      () => this._buy(() => GG.GangModel.GangBossSD(chapter)),
      () => isUp(chapter),
    );
  }

  sweep(chapter: number): void {
    const text = `确定按照上次挑战的伤害量${highlight}${lastDamage()}|扫荡一次吗`;
    askMemberToPay(
      text,
      () => GG.GangModel.GangBossSD(chapter),
      () => isUp(chapter),
    );
  }

  /** Makes the whole guild stronger. */
  strengthen(): void {
    const { yuanbaocost2, buffup } = GG.Config.GuildChiefBaseConfig;
    const { buffCnt } = GG.GangModel;
    const gain = buffup[buffCnt] ?? usualGain;
    const brackets = (text: string) => `|C:0xd27701&T:${text}|`;
    const effect = `${brackets('(激活后效果为全联盟成员攻击力')}${highlight}+${gain}%|${brackets(')')}`;
    const text = `是否消耗${price(yuanbaocost2)}${buffCnt ? '提升' : '激活'}全联盟伤害提升buff\n${effect}\n`;
    askMemberToPay(
      text,
      () => this._strengthen(),
      () => GG.GangModel.buffCnt === buffCnt,
    );
  }

  /** Calls the whole guild to the boss. */
  call(chapter: number, boss: string): void {
    const { aggregation } = GG.Config.GuildChiefBaseConfig;
    const text = `是否消耗${price(aggregation)}发出集结令，号召全联盟成\n员一起击杀${highlight}联盟首领-${boss}`;
    const call = () => canPay(aggregation) && GG.GangModel.GangBossJiJie(chapter);
    askMemberToPay(text, call, () => isUp(chapter));
  }

  private _buy(then?: () => void): void {
    if (buyable() <= 0) {
      GG.UserTips.InfoTip('购买次数已达上限');
      return;
    }
    if (!canPay(GG.Config.GuildChiefBaseConfig.yuanbaocost1)) return;
    const { GangBossBuyCount: before } = GG.GangModel;
    this._purchase = {
      hasCome: () => GG.GangModel.GangBossBuyCount > before,
      onCome: () => {
        GG.UserTips.InfoTip('挑战次数+1');
        then?.();
      },
    };
    GG.GangModel.BuyGangBossTime();
  }

  /** Another member may buy the same step, so only the one who has paid is told of his success. */
  private _strengthen(): void {
    const { buffup, yuanbaocost2 } = GG.Config.GuildChiefBaseConfig;
    const { buffCnt: before } = GG.GangModel;
    if (before >= buffup.length) {
      GG.UserTips.InfoTip('已达上限');
      return;
    }
    if (!canPay(yuanbaocost2)) return;
    const ingots = () => GG.actorModel.GetNum(MoneyConst.yuanbao);
    const owned = ingots();
    this._purchase = {
      hasCome: () => GG.GangModel.buffCnt > before && ingots() < owned,
      onCome: () => GG.UserTips.InfoTip(before ? '成功提升伤害buff' : '成功激活伤害buff'),
    };
    GG.GangModel.GangBossAddBuff();
  }
}

function buyText(): string {
  const { yuanbaocost1 } = GG.Config.GuildChiefBaseConfig;
  return `是否花费${price(yuanbaocost1)}购买${highlight}1次|挑战次数\n`;
}
