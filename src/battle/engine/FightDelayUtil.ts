import { clock } from '../../engine/time/clock';

const waiting = new Map<object, number>();

/** Calls once after a while; an owner has one such call at a time, the latest. */
export const FightDelayUtil = {
  delay(milliseconds: number, method: () => void, owner: object): void {
    FightDelayUtil.del(owner);
    const id = clock.after(milliseconds, () => {
      waiting.delete(owner);
      method.call(owner);
    });
    waiting.set(owner, id);
  },

  del(owner: object): void {
    clock.cancel(waiting.get(owner));
    waiting.delete(owner);
  },
};
