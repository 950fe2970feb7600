import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';

/** Seconds that idle income has piled up, and those after which it is full. */
export function idleTime(): { passed: number; most: number; isFull: boolean } {
  const passed = Math.max(0, GameServer.serverTime - GG.UserFb.mProfitPro);
  const most = 60 * (GG.Config.ChaptersCommonConfig?.drop_times ?? Infinity);
  return { passed, most, isFull: passed >= most };
}
