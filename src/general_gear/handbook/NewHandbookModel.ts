import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { typesInOrder } from './handbookRules';
import { NewHandbookCardInfo } from './NewHandbookCardInfo';
import { CardState } from './NewHandbookConst';
import { NewHandbookTypeInfo } from './NewHandbookTypeInfo';
import './tables';

/** The handbook of cards: each gains stars of its own, and all of a type rise together. */
export class NewHandbookModel extends BaseSystem {
  /** In the order in which they are shown. */
  newHandbookTypeArray: NewHandbookTypeInfo[] = [];
  newHandbookCardMap = new Map<number, NewHandbookCardInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_herocard_init, ({ cardlist = [], suitlv }) => {
      for (const card of cardlist) this._takeCard(card);
      this._takeSuits(suitlv);
      GG.MessageCenter.dispatch(MessageDef.NEW_HANDBOOK_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_herocard_update, ({ card }) => {
      if (card) this._takeCard(card);
      GG.MessageCenter.dispatch(MessageDef.NEW_HANDBOOK_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_herocard_suit_update, ({ suitlv }) => {
      this._takeSuits(suitlv);
      GG.MessageCenter.dispatch(MessageDef.NEW_HANDBOOK_UPDATE);
    });
  }

  GetHandbookTypeArray(): readonly NewHandbookTypeInfo[] {
    return this.newHandbookTypeArray;
  }

  GetCardInfoById(id: number): NewHandbookCardInfo | undefined {
    return this.newHandbookCardMap.get(id);
  }

  /** Whether the player has activated the card. */
  HasCardInfo(id: number): boolean {
    return this.GetCardInfoById(id)?.IsUnlock() ?? false;
  }

  /** Activated cards first, then those that wait for it, the best in front. */
  GetAllCardArrayById(type: number): NewHandbookCardInfo[] {
    const cards = this._cardsOf(type);
    for (const card of cards) card.refreshStatus();
    return cards
      .map((card) => ({ card, rank: [card.status, card.GetQaulity(), card.starLv, card.GetCardPower()] }))
      .sort((one, other) => compareRanks(other.rank, one.rank))
      .map(({ card }) => card);
  }

  /** The stars of all cards of a type. */
  GetCardStarNumById(type: number): number {
    return this._cardsOf(type).reduce((sum, { starLv }) => sum + starLv, 0);
  }

  GetAllCardPowerById(type: number): number {
    const active = this._cardsOf(type).filter((card) => card.IsUnlock());
    return active.reduce((sum, card) => sum + card.GetCardPower(), 0);
  }

  /** Whether there is anything to activate or to raise. */
  IsRed(): boolean {
    return this.newHandbookTypeArray.some((type) => type.IsRed());
  }

  SendHandbookCardActive(id: number): void {
    this.Rpc(C2sProtocol.cs_herocard_active, { id });
  }

  SendHandbookCardUpStar(id: number): void {
    this.Rpc(C2sProtocol.cs_herocard_upstar, { id });
  }

  SendHandbookSuitUpLevel(type: number): void {
    this.Rpc(C2sProtocol.cs_herocard_updashi, { type });
  }

  protected override Init(): void {
    const { tujianSortConfig, tujianListConfig, tujianLvproConfig } = GG.Config;
    const cards = rowsOf(tujianListConfig).filter(({ id, type }) => id && type);
    this.newHandbookTypeArray = typesInOrder(tujianSortConfig).map(({ id }) => new NewHandbookTypeInfo(id));
    this.newHandbookCardMap = new Map(cards.map(({ id }) => [id, new NewHandbookCardInfo(id)]));
    const costs = [...cards.map(({ actreward }) => actreward), rowsOf(tujianLvproConfig)[0]?.cost];
    for (const item of new Set(costs.map((cost) => cost?.[0]?.id))) {
      if (item) GG.UserBag.AddListenerItem(item, MessageDef.NEW_HANDBOOK_ITEM);
    }
  }

  private _cardsOf(type: number): NewHandbookCardInfo[] {
    return [...this.newHandbookCardMap.values()].filter(({ cardType }) => cardType === type);
  }

  private _takeCard({ id = 0, star = 0 }: Sproto['herocard_data']): void {
    const card = this.GetCardInfoById(id);
    if (card) Object.assign(card, { status: CardState.UNLOCK, starLv: star });
  }

  private _takeSuits(levels: readonly number[] = []): void {
    this.newHandbookTypeArray.forEach((type, at) => {
      type.suitLv = levels[at] ?? type.suitLv;
    });
  }
}

function compareRanks(one: readonly number[], other: readonly number[]): number {
  const differs = one.findIndex((value, at) => value !== other[at]);
  return differs < 0 ? 0 : one[differs]! - other[differs]!;
}
