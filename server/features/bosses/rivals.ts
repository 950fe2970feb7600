import type { SharedBossState } from './SharedBossState';

/** Ids of bots begin here. */
const firstId = 6_000_000;
const names = ['燕云十八骑', '长坂坡', '赤兔', '小乔流水', '常山故人', '一日看尽长安花', '卧龙岗散人', '青州兵'];
const fightTime = 20;
/** The life that bots leave to the players, in percent. */
const rest = 35;
const share = 0.08;
/** Most bots at one boss. */
const crowd = 2;

/**
 * Bots: now and then one of them comes, strikes, and goes. They never kill a boss, and keep away from those whom
 * players fight. Answers whether anything has changed.
 */
export function letRivalsFight(state: SharedBossState, now: number, nameOf: (name: string) => string): boolean {
  const { rivals, isDead, battle, boss } = state;
  const gone = [...rivals].filter(([, until]) => until <= now).map(([name]) => name);
  for (const name of gone) {
    rivals.delete(name);
    if (!isDead && !battle) strike(state, name, nameOf);
  }
  // Each boss has his turn about once a minute.
  const isWanted = !isDead && !battle && rivals.size < crowd && Math.floor(now / 4 + 5 * boss.id) % 13 === 0;
  if (!isWanted) return gone.length > 0;
  rivals.set(names[(boss.id + Math.floor(now / 60)) % names.length]!, now + fightTime);
  return true;
}

function strike(state: SharedBossState, name: string, nameOf: (name: string) => string): void {
  const percent = Math.max(0, state.kept.life - rest) * share;
  if (percent > 0) state.strike(firstId + names.indexOf(name), nameOf(name), percent);
}

/** Fills the record with what bots would have done before the first player came. */
export function seedPast(state: SharedBossState, now: number, nameOf: (name: string) => string): void {
  const { id, level, power } = state.boss;
  for (let at = 0; at < 4; at++) strike(state, names[(id + at) % names.length]!, nameOf);
  state.kept.kills = [1, 2, 3].map((at) => ({
    killtime: now - 5400 * at - 97 * id,
    name: nameOf(names[(3 * id + at) % names.length]!),
    power: Math.round(power * (1 + at / 10) + 13 * level),
  }));
}
