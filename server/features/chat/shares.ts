import { petBiographyConfig } from '../../../sample/tables/generals';
import { ItemConfig } from '../../../sample/tables/items';
import { FightType } from '../../../src/battle/constants/FightType';
import type { Sproto } from '../../../src/net/schema';
import { ChatHyperlinkType } from '../../../src/social/constants/ChatHyperlinkType';
import { ChatType } from '../../../src/social/constants/ChatType';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { isPiece, itemsOf } from '../../goods/bag';
import { generalsOf } from '../generals/army';
import { inBlue, inGold } from '../records';
import { equipmentOf } from '../role';
import { spread } from './channels';
import { lineOf } from './speaking';

type Shown = Sproto['client_chat_param'];

/** Rows of `ChatTipsConfig`. */
const [ofGeneral, ofPiece, ofGuild, ofTeam, ofDefeat] = [1, 2, 9, 15, 20];

/** Longest description of a general. */
const longest = 6000;
const pause = 10_000;
const calledAt = new WeakMap<Actor, number>();

function isTooSoon({ actor, server }: Player): boolean {
  const now = server.present.milliseconds;
  const isSoon = now - (calledAt.get(actor) ?? 0) < pause;
  if (!isSoon) calledAt.set(actor, now);
  return isSoon;
}

function post(server: GameServer, actor: Actor, str: string, share: Sproto['share_date']): void {
  spread(server, { ...lineOf(actor, ChatType.NormalPublic, str, server), share });
}

function describeGeneral(player: Player, { value = 0, strvalue = '' }: Shown): string {
  if (!generalsOf(player).some(({ petid }) => petid === value)) player.refuse('没有这名武将');
  if (strvalue.length > longest) player.refuse('内容过长');
  return `${inBlue(player.actor.name)}展示了武将${inGold(petBiographyConfig[value]?.name ?? '')}`;
}

/** Pieces that players have shown, by their item: those who look see them, whatever is worn by then. */
const pieces = new WeakMap<Actor, Record<number, Sproto['equip_data']>>();

/** `place` is the item of a shown piece, or a slot of the role. */
export const pieceOf = (actor: Actor, place: number): Sproto['equip_data'] | undefined =>
  pieces.get(actor)?.[place] ?? equipmentOf(actor)[place];

function describePiece(player: Player, { value = 0, valueEx: slot = 0 }: Shown): string {
  const worn = equipmentOf(player.actor)[slot];
  const held = itemsOf(player).find(({ id }) => id === value);
  const piece = worn?.item?.id === value ? worn : held && { item: { id: value, attrs: held.attrs } };
  const isGear = isPiece(value) && (ItemConfig[value]?.subType ?? 0) === slot;
  if (!isGear || !piece) player.refuse('没有这件装备');
  pieces.set(player.actor, { ...pieces.get(player.actor), [value]: piece });
  return `${inBlue(player.actor.name)}展示了装备${inGold(ItemConfig[value]?.name ?? '')}`;
}

/** Shows something of the player's own to everybody: only what he has. */
export function share(player: Player, shareId: number, [shown = {}]: readonly Shown[]): void {
  const kinds: Readonly<Record<number, [ChatHyperlinkType, () => string]>> = {
    [ofGeneral]: [ChatHyperlinkType.PET, () => describeGeneral(player, shown)],
    [ofPiece]: [ChatHyperlinkType.EQUIP, () => describePiece(player, shown)],
  };
  const kind = kinds[shareId];
  const isCall = shareId === ofDefeat;
  if (!kind && !isCall) player.refuse('无法分享');
  const str = kind ? kind[1]() : '这一战败得不甘心，求各位高手指点！';
  if (isTooSoon(player)) player.refuse('分享太频繁，请稍后再试');
  const link = shareId === ofPiece ? { ...shown, valueEx: shown.value } : shown;
  post(player.server, player.actor, str, { shareId, showInfo: kind ? [{ ...link, type: kind[0] }] : [] });
}

/** A team against the demon generals looks for others. */
export function callToTeam(leader: Player, stage: number): void {
  if (isTooSoon(leader)) return;
  const showInfo = [{ type: ChatHyperlinkType.BATTLE, value: stage, valueEx: FightType.TaoFaMJ }];
  post(leader.server, leader.actor, `讨伐魔将第${inGold(String(stage))}关，缺人速来！`, { shareId: ofTeam, showInfo });
}

/** The leader of a guild looks for members: whoever reads it can apply at once. */
export function callToGuild(server: GameServer, leader: Actor, { id, name }: { id: number; name: string }): void {
  const str = `${inGold(name)}招收新人，有福同享，有难同当！`;
  post(server, leader, str, { shareId: ofGuild, player: [{ id: leader.id, guildid: id, guildName: name }] });
}
