import { rowsOf } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import { revivesLeft } from './buyChallenges';
import { Enum_BOSSTYPE } from './constants/bosses';
import type { ChallengeShop } from './tables';

/** A public boss or a cross-server boss, as lists show him. */
export interface SharedBoss {
  id: number;
  /** The player's level from which on he can be fought. */
  level: number;
  /** His row among the monsters. */
  bossid: number;
  needmoney: Cost;
  preview: readonly Cost[];
  hp: number;
  isDead: boolean;
  reborntime: number;
  fightnum: number;
}

/** What lists of public and of cross-server bosses differ in. */
export interface SharedBossPlay {
  /** In the order of their table. */
  readonly bosses: SharedBoss[];
  readonly shop: ChallengeShop;
  readonly challenges: number;
  readonly revivesLeft: number;
  /** When the next challenge comes back, in server seconds, where that is shown. */
  readonly nextChallenge?: number;
  offerChallenges(): void;
  challenge(id: number): void;
  /** Calls a dead one back, and challenges him. */
  revive(id: number): void;
  showRewards(id: number): void;
}

export const publicBosses: SharedBossPlay = {
  get bosses() {
    return GG.BossModel.GetBossInfos(Enum_BOSSTYPE.public_boss).flatMap((boss) => {
      const row = boss.GetConfig();
      const { hp, isDie: isDead, reborntime, fightnum } = boss;
      return row ? { ...row, preview: row.showitem[0] ?? [], hp, isDead, reborntime, fightnum } : [];
    });
  },
  get shop() {
    return GG.Config.PublicBossBaseConfig;
  },
  get challenges() {
    return GG.BossModel.pBossChallengenum;
  },
  get revivesLeft() {
    return revivesLeft(GG.BossModel.reborncount);
  },
  get nextChallenge() {
    return GG.BossModel.pBossRecovertiem;
  },
  offerChallenges: () => GG.BossModel.buyFunc(),
  challenge(id) {
    GG.BossModel.sendPublicChallenge(id);
    GG.BossModel.sendPublicRecord(id);
  },
  revive(id) {
    GG.BossModel.sendPublicReBornChallenge(id);
    GG.BossModel.sendPublicRecord(id);
  },
  showRewards: (id) => void GG.ViewManager.open('PublicRewardBg', id),
};

const revives = 1;

export const crossBosses: SharedBossPlay = {
  get bosses() {
    return rowsOf(GG.Config.PublicSpanBossBossConfig).map((row) => {
      const {
        hp = 0,
        iskill = false,
        reborntime = 0,
        fightnum = 0,
      } = GG.CrossPublicBossModel.getBossInfo(row.id) ?? {};
      return { ...row, preview: row.showitem, hp, isDead: iskill, reborntime, fightnum };
    });
  },
  get shop() {
    return GG.Config.PublicSpanBossBaseConfig;
  },
  get challenges() {
    return GG.CrossPublicBossModel.challengenum;
  },
  get revivesLeft() {
    return revivesLeft(GG.CrossPublicBossModel.reborncount);
  },
  offerChallenges: () => GG.CrossPublicBossModel.buyFunc(),
  challenge(id) {
    GG.CrossPublicBossModel.sendPublicChallenge(id);
    GG.CrossPublicBossModel.sendPublicRecord(id);
  },
  revive(id) {
    GG.CrossPublicBossModel.sendPublicChallenge(id, revives);
    GG.CrossPublicBossModel.sendPublicRecord(id);
  },
  showRewards: (id) => void GG.ViewManager.open('CrossPublicRewardBg', id),
};

/**
 * First those whom the player can fight, the strongest before the others; then the next whom he will be able to; then
 * the dead ones of his level. He is not told of the others.
 */
export function inListOrder<Boss extends { hp: number; level: number }>(all: readonly Boss[], level: number): Boss[] {
  const alive = all.filter(({ hp }) => hp > 0);
  const open = alive.filter((boss) => boss.level <= level).sort((one, other) => other.level - one.level);
  const [next] = alive.filter((boss) => boss.level > level).sort((one, other) => one.level - other.level);
  const dead = all.filter((boss) => boss.hp <= 0 && boss.level <= level);
  return [...open, ...(next ? [next] : []), ...dead];
}
