import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { attributesOfCard, isAtTopStar, mostStars } from './handbookRules';
import { CardState } from './NewHandbookConst';
import type { HandbookCardRow } from './tables';

/** A card of the handbook. */
export class NewHandbookCardInfo {
  status = CardState.LOCK;
  starLv = 0;

  constructor(readonly id: number) {}

  get cardName(): string {
    return this.GetCardConfig()?.name ?? '';
  }

  get cardPic(): string {
    return this.GetCardConfig()?.pic ?? '';
  }

  get cardType(): number {
    return this.GetCardConfig()?.type ?? 0;
  }

  GetCardConfig(): HandbookCardRow | undefined {
    return GG.Config.tujianListConfig?.[this.id];
  }

  GetQaulity(): number {
    return this.GetCardConfig()?.quality ?? 0;
  }

  // Costs

  GetCardActCost(): readonly Cost[] {
    return this.GetCardConfig()?.actreward ?? [];
  }

  GetCardUpStarCost(): readonly Cost[] {
    return GG.Config.tujianLvproConfig?.[this.starLv]?.cost ?? [];
  }

  // What it gives

  GetCardActiveAttrs(): readonly Attribute[] {
    return this.GetCardConfig()?.atter ?? [];
  }

  GetCardUpStarAttrs(next = false): readonly Attribute[] {
    return GG.Config.tujianLvproConfig?.[this.starLv + Number(next)]?.atter ?? [];
  }

  GetCardAllAttrs(next = false): Attribute[] {
    return attributesOfCard(GG.Config, this.id, this.starLv + Number(next));
  }

  GetCardPower(): number {
    return ItemConfig.CalcAttrScoreValue(this.GetCardAllAttrs());
  }

  // Where it stands

  GetMaxLevel(): number {
    return mostStars(GG.Config, this.GetQaulity());
  }

  IsMaxUpStarLevel(): boolean {
    return isAtTopStar(GG.Config, this.id, this.starLv);
  }

  IsLock(): boolean {
    return this.status === CardState.LOCK;
  }

  /** Waits to be activated. */
  IsAct(): boolean {
    return this.status === CardState.ACTIVATE;
  }

  /** The player has activated it. */
  IsUnlock(): boolean {
    return this.status === CardState.UNLOCK;
  }

  IsCanActive(): boolean {
    return !this.IsUnlock() && Checker.Datas(this.GetCardActCost(), false);
  }

  IsCanUpStar(): boolean {
    return this.IsUnlock() && !this.IsMaxUpStarLevel() && Checker.Datas(this.GetCardUpStarCost(), false);
  }

  IsRed(): boolean {
    return this.IsCanActive() || this.IsCanUpStar();
  }

  /** To be called before cards are put in order: what the player can pay changes with his bag. */
  refreshStatus(): void {
    if (!this.IsUnlock()) this.status = this.IsCanActive() ? CardState.ACTIVATE : CardState.LOCK;
  }
}
