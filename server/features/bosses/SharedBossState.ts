import type { SharedBoss } from '../../../sample/dungeons/bosses';
import { AttributeType } from '../../../src/battle/constants/things';
import type { Sproto } from '../../../src/net/schema';
import type { Battle } from '../../battle/Battle';
import { lifeLeft, monsters } from '../../battle/lineup';
import { attribute } from '../../battle/rules';

const mostKills = 20;
const nobody = 0;
/** How many times longer he lasts than a boss for one player. */
export const endurance = 3;

/** What of a boss is kept with the world. */
export interface KeptBoss {
  /** In percent. */
  life: number;
  /** When he comes back, in server seconds; 0 while he lives. */
  rebornAt: number;
  kills: Sproto['public_boss_kill'][];
  /** Who has brought him down the last time. */
  killer: number;
  /** What each fighter has cost him since he last came. */
  dealt: Record<number, { name: string; injure: number }>;
}

export const newBoss = (): KeptBoss => ({ life: 100, rebornAt: 0, kills: [], killer: nobody, dealt: {} });

/** The state of one boss, on one server or on all of them. */
export class SharedBossState {
  /** The battle that all who fight him now share. */
  battle: Battle | undefined;
  /** Who takes part in it, by role. */
  private _names = new Map<number, string>();
  /** Bots that are at him, until a server second. */
  readonly rivals = new Map<string, number>();

  constructor(
    readonly boss: SharedBoss,
    readonly kept: KeptBoss,
  ) {}

  get isDead(): boolean {
    return this.kept.rebornAt > 0;
  }

  get fullLife(): number {
    const [entity] = monsters({ monsters: [this.boss.monster], power: this.boss.power }, [], endurance);
    return attribute(entity!, AttributeType.atMaxHP);
  }

  get info(): Sproto['public_boss_info'] {
    return {
      id: this.boss.id,
      hp: Math.ceil(this.kept.life),
      iskill: this.isDead,
      reborntime: this.kept.rebornAt,
      fightnum: (this.battle?.members.size ?? 0) + this.rivals.size,
    };
  }

  /** The greatest damage first, with the numbers of those who dealt it. */
  get damages(): { id: number; name: string; injure: number }[] {
    const all = Object.entries(this.kept.dealt).map(([id, row]) => ({ id: Number(id), ...row }));
    return all.sort((one, other) => other.injure - one.injure);
  }

  begin(battle: Battle): void {
    this.battle = battle;
  }

  admit(id: number, name: string): void {
    this._names.set(id, name);
  }

  /** Somebody in the battle has struck him. */
  note(id: number, damage: number): void {
    const injure = (this.kept.dealt[id]?.injure ?? 0) + damage;
    if (injure) this.kept.dealt[id] = { name: this._names.get(id)!, injure };
  }

  /** During a battle, takes over his life from there. Answers whether it has changed. */
  follow(): boolean {
    if (!this.battle) return false;
    const { life } = this.kept;
    this.kept.life = Math.min(life, lifeLeft(this.battle.lineupOf(nobody)));
    return Math.ceil(this.kept.life) !== Math.ceil(life);
  }

  /** The battle is over; what it has cost him stays. */
  settle(): void {
    this.follow();
    this._names.clear();
    this.battle = undefined;
  }

  /** Damage from outside of the battle, such as that of bots. */
  strike(id: number, name: string, percent: number): void {
    const { dealt } = this.kept;
    this.kept.life -= percent;
    dealt[id] = { name, injure: (dealt[id]?.injure ?? 0) + Math.round((this.fullLife * percent) / 100) };
  }

  die(rebornAt: number, killer: number, kill: Sproto['public_boss_kill']): void {
    const kills = [kill, ...this.kept.kills].slice(0, mostKills);
    Object.assign(this.kept, { life: 0, rebornAt, killer, kills });
    this.rivals.clear();
  }

  comeBack(): void {
    Object.assign(this.kept, { life: 100, rebornAt: 0, dealt: {} });
  }
}
