/*
 * Describes the messages about the player, growth templates, titles and skins once, as data, and
 * derives their static types from the same description. Each field pairs a type with a number that
 * is its tag in the encoded message. `define` takes the whole set, and the declaration at the end
 * merges the result into `Sproto`, where code such as the event argument types looks a message up
 * by its name with the `_request` suffix.
 */
import { action, bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

/** An update brings only the members that have changed. */
const growthLine = {
  templateType: int(0),
  lv: int(1),
  upNum: int(2),
  drugNum: int(3),
  reward: int(4),
  useClothes: int(5),
  clothesList: ints(6),
  skillList: ints(7),
  equipList: list('equip_item_data', 8),
};

/**
 * Tags are unique within a record and have to agree with the server, so a field can be renamed or
 * moved here but not renumbered. They differ between records: `templateType` is 1 in
 * `cs_template_up_skill_request` but 0 in `cs_template_reward_request`. `list` and `one` refer to
 * another record by its name, as `currencys` does to `currency_data`. The requests that the client
 * sends are wrapped in `action`, some of them with field names listed in a set order.
 */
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
  sc_equip_compInfo_request: { compHeroEquipCnt: int(0) },
  sc_skill_upgrade_result_request: { index: int(0), level: int(1) },
  sc_skill_all_upgrade_result_request: { level: ints(0) },
  sc_equip_update_data_request: { equipPos: int(0), data: one('item_data', 1) },
  sc_bag_deal_smelt_result_request: { state: int(0), goldCount: int(1), len: int(2) },
  cs_official_getandlv_request: action({}),
  cs_official_salary_request: action({}),
  cs_official_andlv_request: action({}),
  sc_official_info_request: { lv: int(0), honoractive: int(1), upgrade: int(2), isSalary: bool(3) },
  sc_rename_result_request: { result: int(0), name: text(1) },
  sc_resex_result_request: { result: int(0), sex: int(1) },

  sc_template_init_data_request: growthLine,
  sc_template_update_data_request: growthLine,
  cs_template_up_level_request: action({ autoBuy: bool(0), templateType: int(1) }),
  cs_template_up_skill_request: action({ skillNo: int(0), templateType: int(1) }, 'skillNo', 'templateType'),
  cs_template_clothes_request: action({ clothesNo: int(0), templateType: int(1) }, 'clothesNo', 'templateType'),
  cs_template_equip_request: action({ itemNo: int(0), templateType: int(1) }, 'itemNo', 'templateType'),
  cs_template_reward_request: action({ templateType: int(0), no: int(1) }, 'templateType', 'no'),
  cs_template_buy_clothes_request: action({ templateType: int(0), clothesNo: int(1) }, 'templateType', 'clothesNo'),
  cs_template_drug_request: action({ drugNum: int(0), templateType: int(1) }),
  cs_template_up_stage_request: action({ drugId: int(0) }),

  sc_effect_title_update_request: { wearid: int(0), ownlist: list('title_data', 1) },
  sc_effect_skin_init_request: { skinData: list('skin_data', 0), wearid: int(1) },
  sc_effect_skin_update_request: { skin: one('skin_data', 0) },
  sc_effect_skin_wear_request: { wearid: int(0) },
});

/**
 * The types come from `records` itself, so a field added there appears in `Sproto` without a
 * second declaration.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
