import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { hasBlocked } from '../blocking';
import { lastSeen } from '../guild/describe';
import { settle } from '../guild/locals';
import { followed } from './own';

const most = 12;
/** With fewer players than this to choose from, bots join them. */
const enough = 8;

/** Short names and long ones. */
const names = '花木兰 十里长亭送故人 阿瞒 踏雪寻梅 烟雨楼台一壶酒 小乔流水 单骑走千里 荆州牧 东风不与周郎便 鲁直'.split(
  ' ',
);

/** Bots who follow back whoever follows them. */
const sociable = new Set(names.filter((_, index) => index % 3 !== 2));

export const followsBack = ({ account, name }: Actor): boolean => !account && sociable.has(name);

function strangersTo(player: Player): Actor[] {
  const { server, serverId, actor } = player;
  const { ids } = followed(player);
  const isStranger = (one: Actor) => one !== actor && one.serverId === serverId && !ids.includes(one.id);
  return server.world.saved.actors.filter(
    (one) => isStranger(one) && !hasBlocked(player, one.id) && !hasBlocked({ actor: one }, actor.id),
  );
}

/** Creates the bots, once a player finds too few others. */
export function settleNames(player: Player): void {
  const { actors } = player.server.world.saved;
  const isThere = (name: string) => actors.some((one) => one.serverId === player.serverId && one.name === name);
  for (const [index, name] of names.entries()) {
    if (isThere(name)) continue;
    const actor = settle(player, 7 * index, name, 12 + 4 * index);
    if (index % 3 === 1) lastSeen({ actor }).at = player.server.time - 2500 * index ** 2;
  }
}

/** Others each time, real players first. */
export function recommend(player: Player): Actor[] {
  if (strangersTo(player).length < enough) settleNames(player);
  const strangers = strangersTo(player);
  const from = Math.floor(Math.random() * strangers.length);
  const turned = [...strangers.slice(from), ...strangers.slice(0, from)];
  return turned.sort((one, other) => Number(!one.account) - Number(!other.account)).slice(0, most);
}
