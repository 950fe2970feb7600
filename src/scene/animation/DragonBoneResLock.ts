/** Someone who needs skeletal animations as long as he exists. */
export interface ResOwner {
  readonly hashCode: number;
  /** The animations that it needs now; the list may change later. */
  getResList(): string[];
}

/** Counts the users of each skeletal animation, so that none is unloaded while it is in use. */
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

  /** Adds an animation that is not in the owner's list. */
  static addLockRes(owner: ResOwner, key: string): void {
    const held = DragonBoneResLock._held.get(owner);
    if (!held) return;
    held.push(key);
    DragonBoneResLock._counts.set(key, DragonBoneResLock._count(key) + 1);
  }

  /** Releases what the owner held, even if its list has changed since. */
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
