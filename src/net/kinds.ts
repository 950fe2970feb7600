import { c2sMessages } from './protocol';

/** Queries, chat, movement and battles, by the names of their messages: they never have to wait. */
const free = [
  /^(checkAccount|QueryList|EnterGame|RandName|CreateActor)$/,
  /^cs_(scene|chat|map|maincity|base|send|sene)_/,
  /_(send_?msg|send_?chat|sendshare|clientvalue|wave_complete|exit_raid|enter|record_attack|record_kill)$/,
  /_(get)?(infos?|playerinfo|lineinfo|list|members|size|ranks?|records?|data|history|msg|attr)$/i,
  /_(ui|query|(info|rank|data)_req|rank_req|hall|detail|nums|nominate|content|order_number)$/,
  /_(getapply|get_guess|team_condition|can_involve|click_poster|auction_update)$|_(msg|teamrob|castle|guess)_get_/,
];
/** Exceptions from `free`: they give or cost something. */
const notFree = /reward|award|inspire|boss_send_msg/i;
/** Requests for rewards and settings. They cost nothing, so only an identical one has to wait. */
const single = [
  /reward|award|awrad|_invite_|friendcoin|_(signin_req|accu_login_get|bonus_open|getTask|dispatch_finish)$/i,
  /wear|outbound|adorn|_set|_(change|change_avatar|clothes|equip|equip_turnjob)$/i,
  /_(add_follow|guild_join|bagua_skill|dunshutower_experience)$/,
];
/** Exceptions from `single`: they cost something. */
const paid = /^cs_(chibibattle_getReward|rechargew_getawards|vip_active_awards|compound_equip|equip_quick_wear)$/;
/** Goods with a price of their own. Here, too, only an identical request has to wait. */
const goods = /^cs_get_activity_reward$|_(buy|buy_gifts?|exchange_pay|guild_donate)$/;
/** Draws, packs and battles of an activity count as one kind. */
const activity = /^cs_get_activity_(buy|pay|common)$/;

/**
 * The kind of a request, of which a player does one at a time: usually the message, whatever its content. Undefined for
 * requests that never have to wait.
 */
export function kindOf(id: number, record?: object | null): string | undefined {
  const name = c2sMessages.nameOf(id);
  if (activity.test(name)) return `activity ${(record as { id?: number } | undefined)?.id}`;
  if (goods.test(name)) return `goods ${name} ${JSON.stringify(record)}`;
  if (!notFree.test(name) && free.some((names) => names.test(name))) return undefined;
  return single.some((names) => names.test(name)) && !paid.test(name) ? `${name} ${JSON.stringify(record)}` : name;
}
