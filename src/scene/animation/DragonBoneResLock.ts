/** Whoever needs skeletal animations for as long as it is there. */
export interface ResOwner {
  readonly hashCode: number;
  /** The animations that it needs now; the list may change later. */
  getResList(): string[];
}

/** Counts who needs which skeletal animation, so that none is dropped under its users. */
export class DragonBoneResLock {
  private static readonly _counts = new Map<string, number>();
  /** What each owner holds. */
  private static readonly _held = new Map<ResOwner, string[]>();

  static addLock(owner: ResOwner): void {
    if (DragonBoneResLock._held.has(owner)) {
      console.log('已经执行过注册锁定了!!!!');
      return;
    }
    DragonBoneResLock._held.set(owner, []);
    for (const key of owner.getResList()) DragonBoneResLock.addLockRes(owner, key);
  }

  /** Something that the owner needs beside its list. */
  static addLockRes(owner: ResOwner, key: string): void {
    const held = DragonBoneResLock._held.get(owner);
    if (!held) return;
    held.push(key);
    DragonBoneResLock._counts.set(key, DragonBoneResLock._count(key) + 1);
  }

  /** Lets go of what was held, whatever the owner would need now. */
  static delLock(owner: ResOwner): void {
    for (const key of DragonBoneResLock._held.get(owner) ?? []) {
      const rest = DragonBoneResLock._count(key) - 1;
      if (rest > 0) DragonBoneResLock._counts.set(key, rest);
      else DragonBoneResLock._counts.delete(key);
    }
    DragonBoneResLock._held.delete(owner);
  }

  static hasLock(key: string): boolean {
    return DragonBoneResLock._counts.has(key);
  }

  private static _count(key: string): number {
    return DragonBoneResLock._counts.get(key) ?? 0;
  }
}
