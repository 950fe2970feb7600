import { type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_actor_base_request: {
    actorid: int(0),
    job: int(1),
    sex: int(2),
    actorname: text(3),
    level: int(4),
    exp: int(5),
    power: int(6),
    gold: int(7),
    yuanbao: int(8),
    byb: int(9),
    contrib: int(10),
    friendcoin: int(11),
    createtime: int(12),
    guildid: int(13),
    guildname: text(14),
    nobility: int(15),
    currencys: list('currency_data', 16),
    officialLv: int(17),
    vip: int(18),
    bagnum: int(19),
    clientvalue: int(20),
    clientvaluelist: ints(21),
  },
  currency_data: { type: int(0), value: int(1) },
  gold_change_request: { type: int(0), value: int(1) },
  exp_change_request: { level: int(0), exp: int(1), upexp: int(2) },
  sub_roles_request: { roleList: one('role_data', 0) },
  sub_role_att_change_request: { attributeData: ints(0), power: int(1) },
  player_guild_change_request: { guildID: int(0), guildName: text(1) },
  sc_fcm_tip_request: { time: int(0), recharge: int(1), status: int(2) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
