import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';
import type { RewardEntry } from '../core/helpers/Util';
import type { DaySpan } from '../core/time/daySpan';
import type { CellClip } from './map/GangMapTrigger';

type Rewards = readonly RewardEntry[];

/** What a skill gives at a level. */
interface SkillStep {
  skillname: string;
  icon: string;
  attrpower: readonly Attribute[];
  /** What it costs to reach this level. */
  cost: readonly Cost[];
}

/** An activity in the guild's list, with where it leads. */
export interface ActivityRow {
  id: number;
  /** The player's level that it needs. */
  level: number;
  /** What one does there, and when. */
  acday: string;
  actime: readonly string[];
  rewardshow: Rewards;
  /** The go-to id of where it is done (`ViewIndexDef`). */
  interface: number;
  acticon: string;
  mapicon: string;
  nameicon: string;
}

/** Something to donate; a donation takes the first cost. `fund` is what the guild gets by it, `reward` the player. */
export interface DonateRow {
  id: number;
  cost: readonly Cost[];
  fund: number;
  reward: Rewards;
}

declare module '../config/tables' {
  interface ConfigTables {
    GuildConfig: {
      /** By office: 0 denies to accept members, to send members away, to change the notice. */
      examine: readonly number[];
      expel?: readonly number[];
      notice?: readonly number[];
      /** The most deputies. */
      management?: number;
      /** To how many guilds a player can apply at the same time. */
      applycount?: number;
      /** What the founders of the first guilds get, and how many guilds these are. */
      creatreward?: Rewards;
      creatrewardcount?: number;
      renamecost?: Cost;
      /** Donations a day. */
      maxcount?: number;

      /** From when to when the bonfire can burn, each as hours:minutes:seconds. */
      autoexpopen: [string, string];
      /** When the guild gathers on its map. */
      doubletime?: DaySpan;
      /** Seconds that one gathering takes. */
      collectiontime?: number;
      /** Price of new offers in the exchange, and how often a day they can be bought. */
      buycost?: Cost;
      number?: number;
      /** Fires on the guild's map while the bonfire burns, and else; and the feast of those who gather. */
      fireinfos?: readonly CellClip[];
      fireinfos2?: readonly CellClip[];
      feastpos?: CellClip;
    };
    /** Founding a guild of level 1 or 2. `shouchong` is what the player must have paid for the second. */
    GuildCreateConfig: Table<{ level: number; cost: Cost; shouchong?: number }>;
    /** By the guild's level; `upExp` are the funds for the next one. */
    GuildLevelConfig: Table<{ people: number; upExp?: number; skilllv: number }>;
    /** By level, then by the skill's position from 0. */
    GuildCommonSkillConfig: Table<Table<SkillStep>>;
    GuildDonateConfig: Table<DonateRow>;
    GuildActivityListConfig: Table<ActivityRow>;

    /** By level: what the player must have done altogether to reach it. */
    GuildActiveConfig: Table<{ exp: number; reward: Rewards }>;
    /** Boxes of the day, and the activity that each needs. */
    GuildEverydayConfig: Table<{ id: number; exp: number; reward: Rewards }>;
    /** What counts as activity: how often, and for how much. */
    GuildTaskConfig: Table<{
      taskid: number;
      name: string;
      num: number;
      exp: number;
      type: number;
      gotoindex: number;
    }>;

    /** Offerings to the peach feast: what one adds to the feast and to the guild's funds, and gives to the player. */
    GuildPeachConfig: Table<{ cost: Cost; peachvalue: number; exp: number; reward: RewardEntry }>;
    /** Boxes of the peach feast, and how far it must come for each. */
    GuildPeachRewardConfig: Table<{ exp: number; reward: Rewards }>;
    /** By the bonfire's level: how much more experience there is, what may be found, and the price of the next level. */
    GuildAutoExpConfig: Table<{ addition: number; show: Rewards; update?: readonly Cost[] }>;
  }
}
