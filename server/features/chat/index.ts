import { GuideBaseConfig } from '../../../sample/tables/guides';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { ChatType } from '../../../src/social/constants/ChatType';
import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { levelOf } from '../character';
import { noteDeed } from '../deeds';
import { refuseLocked } from '../functions';
import { spread, tellChannels } from './channels';
import { missLast, sayPrivately, tellMissed, tellTalk } from './private';
import { pieceOf, share } from './shares';
import { lineOf, wordsOf } from './speaking';
import { chatter, greet, hearPrivately, liveOn } from './townsfolk';

const privately = 2;
const { speak = 0 } = GuideBaseConfig;

function sayToAll(player: Player, type: number, str: string): void {
  const { actor, server } = player;
  if (type !== ChatType.Normal && type !== ChatType.Kuafu) player.refuse('没有这个频道');
  if (type === ChatType.Normal) refuseLocked(player, DeblockingType.TYPE_49);
  if (levelOf(actor) < speak) player.refuse(`${speak}级可发言`);
  spread(server, lineOf(actor, type, wordsOf(player, str), server));
  if (type === ChatType.Normal) noteDeed(player, GuideIndexDef.GUIDE_70010);
}

/** What players say and show to everybody, and to each other. */
export const chat: Feature = {
  enter(player) {
    tellChannels(player);
    tellMissed(player);
  },

  leave: missLast,
  tick: liveOn,

  veteran(player) {
    for (let line = 0; line < 8; line++) chatter(player);
    greet(player);
  },

  requests: {
    cs_chat_send_info(player, { type = 0, str = '', recId = 0 }) {
      if (type === privately) hearPrivately(player, sayPrivately(player, recId, str));
      else sayToAll(player, type, str);
      player.push('sc_chat_is_send_success', { success: true });
    },

    cs_chat_private_send_init: (player, { targetId = 0 }) => tellTalk(player, targetId),

    cs_chat_check_online({ server }, { playerIdArray = [] }) {
      const online = new Set(server.playing.map(({ actor }) => actor.id));
      return { onlineStatus: playerIdArray.map((id) => online.has(id) || !server.world.findActor(id)?.account) };
    },

    cs_chat_share_info: (player, { shareId = 0, params = [] }) => share(player, shareId, params),

    cs_get_other_actor_equip(player, { otherid, slot = 0 }) {
      const actor = player.server.world.findActor(otherid) ?? player.refuse('玩家不存在');
      const data = pieceOf(actor, slot);
      if (!data?.item?.id) player.refuse('对方已更换装备');
      player.push('sc_other_equip', { data });
    },

    cs_welfare_qqgroup: () => ({ qqgroup: '88888888' }),
  },

  commands: {
    /** Somebody of the town says something. */
    talk: chatter,
  },
};
