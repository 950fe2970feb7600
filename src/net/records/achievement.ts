/*
 * Registers the layouts of the achievement messages and of several reward claims, and adds their
 * types to Sproto. A name ending in _request is a body that opens an exchange, from the client for
 * cs_ and from the server for sc_, while _response is the reply. Other names are parts that
 * messages embed: sc_achievement_init_request lists achTypeData, which in turn lists achData.
 */
import { action, type Defined, define, int, ints, list, one } from '../schema';

/**
 * The number of a field is its tag on the wire: a field may move within its record, but a new
 * number needs the same change on the other side. The claims contain the word reward, so kindOf
 * adds their content to the kind, and claims for id 1 and id 2 do not wait for each other.
 * cs_seventheme_buy_gift gets the same through the goods pattern.
 */
const records = define({
  cs_achievement_level_reward_request: action({ level: int(0) }, 'level'),
  cs_achievement_level_reward_response: { lvReward: ints(3) },
  cs_achievement_onetype_data_request: { achType: int(0) },
  cs_achievement_reward_request: action(
    { achType: int(0), achId: int(1), recType: int(2) },
    'achType',
    'achId',
    'recType',
  ),
  cs_achievement_reward_response: {
    achType: int(0),
    achId: int(1),
    rewardSta: int(2),
    achLevel: int(3),
    achPoint: int(4),
  },
  sc_achievement_init_request: {
    totalData: list('achTypeData', 0),
    achLevel: int(1),
    achPoint: int(2),
    lvReward: ints(3),
  },
  sc_achievement_typeDetail_data_request: { oneTypeData: one('achTypeData', 0) },
  sc_achievement_typeUnite_data_request: { oneTypeData: one('achTypeData', 0) },
  achData: { achId: int(0), process: int(1), rewardSta: int(2) },
  achTypeData: { achType: int(0), process: int(1), datas: list('achData', 2) },

  cs_adventureLog_get_boxreward_request: action({ id: int(0) }, 'id'),
  cs_adventureLog_get_rechargereward_request: action({ index: int(0) }, 'index'),
  cs_adventureLog_get_taskreward_request: action({ dayno: int(0), missionid: int(1) }, 'dayno', 'missionid'),

  cs_dragonTreasure_get_boxreward_request: action({ id: int(0) }, 'id'),
  cs_dragonTreasure_get_rechargereward_request: action({ index: int(0) }, 'index'),
  cs_dragonTreasure_get_taskreward_request: action({ dayno: int(0), missionid: int(1) }, 'dayno', 'missionid'),

  cs_seventheme_buy_gift_request: action({ dayno: int(0), taskid: int(1) }, 'dayno', 'taskid'),
  cs_seventheme_get_boxreward_request: action({ id: int(0) }, 'id'),
  cs_seventheme_get_taskreward_request: action({ dayno: int(0), taskid: int(1) }, 'dayno', 'taskid'),

  cs_condition_getreward_request: action({ index: int(0), type: int(1) }, 'index', 'type'),

  cs_helpherogift_getreward_request: action({ quality: int(0), type: int(1), id: int(2) }, 'quality', 'type', 'id'),

  cs_supergeneral_getreward_request: action({ id: int(0) }, 'id'),
});

declare module '../schema' {
  // Without this, Sproto lacks these names, and ReplyHandler becomes never for the replies above.
  interface Sproto extends Defined<typeof records> {}
}
