/** What goods may ask of the player before he can buy them: `unlocktype` of a shop's row. */
export enum GoodsLock {
  Level = 1,
  GuildLevel = 3,
  ArenaRank = 4,
  Escorts = 5,
  Answers = 6,
  OwnBosses = 7,
  PublicBosses = 8,
  Materials = 10,
  Vip = 11,
  Nobility = 12,
}

interface Wording {
  /** For whoever has too little of it. */
  refusal: string;
  /** What stands on the goods, before and after the value. */
  words: readonly [before: string, after: string];
}

const lockWordings: Readonly<Record<GoodsLock, Wording>> = {
  [GoodsLock.Level]: { refusal: '等级不足', words: ['角色', '级解锁'] },
  [GoodsLock.GuildLevel]: { refusal: '联盟等级不足', words: ['联盟', '级解锁'] },
  [GoodsLock.ArenaRank]: { refusal: '竞技场排名不足', words: ['排名', '名解锁'] },
  [GoodsLock.Escorts]: { refusal: '护送次数不足', words: ['护送', '次解锁'] },
  [GoodsLock.Answers]: { refusal: '答题次数不足', words: ['答题', '次解锁'] },
  [GoodsLock.OwnBosses]: { refusal: '个人首领次数不足', words: ['个人首领', '次解锁'] },
  [GoodsLock.PublicBosses]: { refusal: '全民首领次数不足', words: ['全民首领', '次解锁'] },
  [GoodsLock.Materials]: { refusal: '材料副本通关总次数不足', words: ['通关', '次解锁'] },
  [GoodsLock.Vip]: { refusal: 'VIP等级不足', words: ['VIP', '解锁'] },
  [GoodsLock.Nobility]: { refusal: '贵族等级不足', words: ['贵族', '解锁'] },
};

/**
 * The lock that holds, if any. `countOf` tells how far the player is; in the arena low ranks are the better ones, and
 * 0 stands for none yet.
 */
export function findLock(
  [kind = 0, value = 0]: readonly number[] = [],
  countOf: (lock: GoodsLock) => number,
): Wording | undefined {
  const wording: Wording | undefined = lockWordings[kind as GoodsLock];
  if (!wording) return undefined;
  const count = countOf(kind);
  const isLocked = kind === GoodsLock.ArenaRank ? count > value : count < value;
  return isLocked ? wording : undefined;
}
