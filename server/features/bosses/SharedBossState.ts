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

/** The state of one boss, on one server or on all of them. */
export class SharedBossState {
  /** In percent. */
  life = 100;
  /** When he comes back, in server seconds; 0 while he lives. */
  rebornAt = 0;
  /** The battle that all who fight him now share. */
  battle: Battle | undefined;
  kills: Sproto['public_boss_kill'][] = [];
  /** Who has brought him down the last time. */
  killer = 0;
  /** What earlier battles have cost him, by fighter, since he last came. */
  private _dealt = new Map<number, { name: string; injure: number }>();
  /** Bots that are fighting him, with the server second at which they leave. */
  private _names = new Map<number, string>();
  /** People of the server's own who are at him, until a server second. */
  readonly rivals = new Map<string, number>();

  constructor(readonly boss: SharedBoss) {}

  get isDead(): boolean {
    return this.rebornAt > 0;
  }

  get fullLife(): number {
    const [entity] = monsters({ monsters: [this.boss.monster], power: this.boss.power }, [], endurance);
    return attribute(entity!, AttributeType.atMaxHP);
  }

  get info(): Sproto['public_boss_info'] {
    return {
      id: this.boss.id,
      hp: Math.ceil(this.life),
      iskill: this.isDead,
      reborntime: this.rebornAt,
      fightnum: (this.battle?.members.size ?? 0) + this.rivals.size,
    };
  }

  /** The greatest damage first, with the numbers of those who dealt it. */
  get damages(): { id: number; name: string; injure: number }[] {
    const dealt = new Map(this._dealt);
    for (const [id, name] of this._names) {
      const injure = (dealt.get(id)?.injure ?? 0) + (this.battle?.damageOf(id) ?? 0);
      if (injure) dealt.set(id, { name, injure });
    }
    return [...dealt].map(([id, row]) => ({ id, ...row })).sort((one, other) => other.injure - one.injure);
  }

  begin(battle: Battle): void {
    this.battle = battle;
  }

  admit(id: number, name: string): void {
    this._names.set(id, name);
  }

  /** During a battle, takes over his life from there. Answers whether it has changed. */
  follow(): boolean {
    if (!this.battle) return false;
    const before = Math.ceil(this.life);
    this.life = Math.min(this.life, lifeLeft(this.battle.lineupOf(nobody)));
    return Math.ceil(this.life) !== before;
  }

  /** The battle is over; what it has cost him stays. */
  settle(): void {
    this.follow();
    this._dealt = new Map(this.damages.map(({ id, ...row }) => [id, row]));
    this._names.clear();
    this.battle = undefined;
  }

  /** Damage from outside of the battle, such as that of bots. */
  strike(id: number, name: string, percent: number): void {
    this.life -= percent;
    const injure = (this._dealt.get(id)?.injure ?? 0) + Math.round((this.fullLife * percent) / 100);
    this._dealt.set(id, { name, injure });
  }

  die(rebornAt: number, killer: number, kill: Sproto['public_boss_kill']): void {
    Object.assign(this, { life: 0, rebornAt, killer });
    this.rivals.clear();
    this.kills = [kill, ...this.kills].slice(0, mostKills);
  }

  comeBack(): void {
    Object.assign(this, { life: 100, rebornAt: 0 });
    this._dealt.clear();
  }
}
