import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { NewHandbookCardInfo } from './NewHandbookCardInfo';
import './tables';

/** The handbook of cards. */
export class NewHandbookModel extends BaseSystem {
  readonly newHandbookCardMap = new Map<number, NewHandbookCardInfo>();
  /** By kind of cards: the level that their stars together have reached. */
  readonly suitLevels = new Map<number, number>();

  HasCardInfo(id: number): boolean {
    return this.newHandbookCardMap.get(id)?.isActive ?? false;
  }

  /** The stars of all cards of a kind. */
  GetCardStarNumById(type: number): number {
    return this._cardsOf(type).reduce((sum, { starLv }) => sum + starLv, 0);
  }

  /** Whether a card can be activated or gain a star, or the cards of a kind can rise together. */
  IsRed(): boolean {
    return rowsOf(GG.Config.tujianSortConfig).some(
      ({ id }) => this._canSuitRise(id) || this._cardsOf(id).some((card) => card.IsRed()),
    );
  }

  protected override Init(): void {
    const { tujianListConfig, tujianLvproConfig } = GG.Config;
    const items = [rowsOf(tujianLvproConfig)[0]?.cost?.[0]];
    for (const { id, actreward } of rowsOf(tujianListConfig)) {
      this.newHandbookCardMap.set(id, new NewHandbookCardInfo(id));
      items.push(actreward?.[0]);
    }
    for (const item of items) if (item) GG.UserBag.AddListenerItem(item.id, MessageDef.NEW_HANDBOOK_ITEM);
  }

  private _canSuitRise(type: number): boolean {
    const next = GG.Config.tujianMasterConfig?.[type]?.[this.suitLevels.get(type) ?? 0];
    return next !== undefined && next.totalStar > 0 && this.GetCardStarNumById(type) >= next.totalStar;
  }

  private _cardsOf(type: number): NewHandbookCardInfo[] {
    return [...this.newHandbookCardMap.values()].filter(({ cardType }) => cardType === type);
  }
}
