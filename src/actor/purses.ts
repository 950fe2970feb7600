import type { PlainEvent } from '../core/events/EventArgs';
import { MessageDef } from '../core/events/MessageDef';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import type { ActorModel } from './ActorModel';

/** Where the amount of a currency is stored, and which event reports a change. */
export interface Purse {
  /** Without it only the server's list tells the amount. */
  get?(actor: ActorModel): number;
  set?(actor: ActorModel, amount: number): void;
  event?: PlainEvent;
  /** The event comes with every message about the currency, changed or not. */
  isAlwaysTold?: boolean;
  /** Gains of the same moment are shown together. */
  isMerged?: boolean;
}

type Member = 'gold' | 'yb' | 'byb' | 'contrib' | 'friendCoin';

const own = (member: Member, event: PlainEvent, more?: Partial<Purse>): Purse => ({
  get: (actor) => actor[member],
  set: (actor, amount) => {
    actor[member] = amount;
  },
  event,
  ...more,
});
const none = (): number => 0;
const listed: Purse = { isMerged: true };

/** Currencies that are missing here are stored in `currencys` only. */
export const purses: Readonly<Partial<Record<number, Purse>>> = {
  [MoneyConst.gold]: own('gold', MessageDef.GOLD_CHANGE),
  [MoneyConst.yuanbao]: own('yb', MessageDef.YB_CHANGE),
  [MoneyConst.byb]: own('byb', MessageDef.BYB_CHANGE),
  [MoneyConst.GuildContrib]: own('contrib', MessageDef.GUILD_CONTRIB_UPDATE, { isMerged: true }),
  [MoneyConst.FriendCion]: own('friendCoin', MessageDef.FRIENDCION, { isAlwaysTold: true }),
  [MoneyConst.Medal]: {
    get: () => GG.TreasureHuntModel.luckPoint,
    set: (_, amount) => {
      GG.TreasureHuntModel.luckPoint = amount;
    },
  },
  [MoneyConst.SoldierExp]: {
    get: () => GG.GeneralModel.mCurrentExp,
    set: (_, amount) => {
      GG.GeneralModel.mCurrentExp = amount;
    },
    event: MessageDef.PET_UPATE_EXP,
    isMerged: true,
  },
  [MoneyConst.Grading]: {
    get: () => GG.Arena.getMedal(),
    set: (_, amount) => GG.Arena.setMedal(amount),
    isMerged: true,
  },
  [MoneyConst.ArenaKing]: {
    get: () => GG.Arena.getGong(),
    set: (_, amount) => GG.Arena.setGong(amount),
  },
  [MoneyConst.zlCoin]: { get: () => GG.ZhanLingModel.zlCoin },
  [MoneyConst.FORCES]: { get: () => GG.GcldModel.forces },
  [MoneyConst.GRAIN]: { get: () => GG.GcldModel.grain },
  [MoneyConst.ARMYORDER]: { get: () => GG.GcldModel.armyOrder },
  [MoneyConst.MansionCoin]: { get: none },
  [MoneyConst.MansionWood]: { get: none },
  [MoneyConst.MansionFood]: { get: none },
  [MoneyConst.MansionSilver]: { get: none },
  [MoneyConst.MansionPoint]: { get: none },
  [MoneyConst.MansionHonour]: { get: none },
  [MoneyConst.BaGuaBi]: listed,
  [MoneyConst.HeroTalent]: listed,
  [MoneyConst.wdzyPrestige]: listed,
  [MoneyConst.gcldBox]: listed,
  [MoneyConst.mjPoint]: listed,
};

/** Stored only if the list already had them. */
export const unkept: ReadonlySet<number> = new Set([MoneyConst.PetSkillPoint, MoneyConst.Prestige]);
