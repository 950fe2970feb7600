import type { setTables } from '../../src/config/testing';
import { BaseSystem } from '../../src/core/registry/BaseSystem';
import { GG } from '../../src/core/registry/GG';
import { GameServer } from '../../src/core/time/GameServer';
import type { Sproto } from '../../src/net/schema';
import { FuliData } from '../../src/recharge/welfare/FuliData';
import { UserVip } from '../../src/shared/player/UserVip';

type Tables = Parameters<typeof setTables>[0];
/** What the members of the registry hold, the server's open day, and the player's VIP level. */
type State = { [Member in keyof typeof GG]?: object } & { openDay?: number; vip?: Partial<UserVip> };

/** The rules that are red by themselves, and when: the tables, what the models hold, and what lies in the bag. */
export type Case = [title: string, red: string, Tables, State, ...Sproto['item_data'][]];

export function hold({ openDay, vip, ...members }: State): void {
  GameServer.serverOpenDay = openDay;
  Object.assign(UserVip.ins(), vip);
  for (const [member, values] of Object.entries(members)) fill(GG[member as keyof typeof members]!, values);
}

/** Models within models, and the record of the welfare, keep what is not named. */
function fill(model: object, values: object): void {
  for (const [name, value] of Object.entries(values)) {
    const before = Reflect.get(model, name);
    if (before instanceof BaseSystem || before instanceof FuliData) fill(before, value);
    else Reflect.set(model, name, value);
  }
}

/** Tables that cannot be missing. In these tests an item's last digit is its quality, the others tell its kind. */
export const common = {
  BagBaseConfig: { exceed: 90 },
  FashionSkinConfig: {},
  TitleConf: {},
  playerBiographyConfig: {},
  petBiographyConfig: {},
  ItemConfig: Object.fromEntries(
    Array.from({ length: 400 }, (_, id) => [id, { id, type: Math.floor(id / 10), quality: id % 10 }]),
  ),
};
