/*
 * Lays out the messages of the growth systems: rides, formations, halos, guards, god soldiers and
 * holy books. The number given to a field is its tag in the message, so it has to match the other
 * side, while the order of the lines is free. Layouts that several messages share are constants,
 * and `define` turns them all into records, whose types are then merged into `Sproto`.
 */
import { action, bool, type Defined, define, int, ints, list, one } from '../net/schema';

/** Messages of rides and of formations have the same layout. */
const steed = {
  level: int(0),
  levelupnum: int(1),
  skillList: ints(2),
  equipList: ints(3),
  drugNum: int(4),
  isOpen: int(5),
  adornId: int(7),
  skinList: ints(8),
  skinData: list('skin_data', 9),
};
/**
 * Only rides have it. Tag 6 is the one that `steed` leaves free, so both fit into one message.
 */
const handbook = list('ride_handbook', 6);
/**
 * The tags differ from those in `steed`: `adornId` is 4 here and 7 there. One layout cannot stand
 * in for the other although the names agree.
 */
const change = { skillList: ints(0), drugNum: int(1), isOpen: int(2), adornId: int(4) };
/**
 * Carries the look as well, since a new stage can change it; `skillList` therefore has tag 3.
 */
const raised = { level: int(0), levelupnum: int(1), adornId: int(2), skillList: ints(3) };
/**
 * Close to `raised`, but without a look, and with `skillList` at tag 2 instead of 3.
 */
const skipped = { level: int(0), levelupnum: int(1), skillList: ints(2) };
const skills = { skillList: ints(0) };
const pieces = { equipList: ints(0) };
/** So have those of guards and of god soldiers. */
const levels = { steps: int(0), stepnum: int(1), skillList: ints(2), equipList: ints(3) };
/**
 * `adornId` comes along so that a newly activated skin can be put on by the same message.
 */
const activated = { skinList: ints(0), adornId: int(1) };
/**
 * God soldiers do not use this layout: their message has `skinId` at the same tag.
 */
const wornSkin = { adornId: int(0) };
const oneSkin = { skin: one('skin_data', 0) };
/**
 * Shared by the requests that activate a skin, put it on or raise its star, as the skin is all
 * they need to name.
 */
const chosenSkin = { skinId: int(0) };

/**
 * Server messages end in `_request` too; `_response` is the answer to something the client asked.
 * A record named in `list` or `one` is looked up by that name, so both have to be changed
 * together.
 */
const records = define({
  ride_handbook: { handbookId: int(0), handbookLv: int(1) },
  sc_ride_init_data_request: { ...steed, handbook },
  sc_ride_update_data_request: { ...change, handbook },
  sc_ride_upLevel_request: raised,
  sc_ride_upSkillLevel_request: skills,
  sc_ride_changeEquip_request: pieces,
  sc_ride_useZhishengDan_request: skipped,
  sc_ride_activeskin_request: activated,
  sc_ride_adornskin_request: wornSkin,
  sc_ride_skin_update_request: oneSkin,

  cs_zhenfa_upLevel_request: action({ autoBuy: int(1) }),
  cs_zhenfa_upSkillLevel_request: action({ skillIndex: int(0) }),
  cs_zhenfa_changeEquip_request: action({ itemHandle: int(1) }, 'itemHandle'),
  cs_zhenfa_usedrug_request: action({ useNum: int(0) }),
  cs_zhenfa_usedrug_response: { drugNum: int(0) },
  cs_zhenfa_useZhishengDan_request: action({ danId: int(1) }, 'danId'),
  cs_zhenfa_activeskin_request: action(chosenSkin, 'skinId'),
  cs_zhenfa_adornskin_request: action(chosenSkin, 'skinId'),
  cs_zhenfa_skin_upstar_request: action(chosenSkin, 'skinId'),
  sc_zhenfa_init_data_request: steed,
  sc_zhenfa_update_data_request: change,
  sc_zhenfa_upLevel_request: raised,
  sc_zhenfa_upSkillLevel_request: skills,
  sc_zhenfa_changeEquip_request: pieces,
  sc_zhenfa_useZhishengDan_request: skipped,
  sc_zhenfa_activeskin_request: activated,
  sc_zhenfa_adornskin_request: wornSkin,
  sc_zhenfa_skin_update_request: oneSkin,

  sc_lightRing_info_request: {
    steps: int(0),
    adornId: int(1),
    ringList: ints(2),
    stepsNum: int(3),
    skillList: ints(4),
    equipList: ints(5),
    skinData: list('skin_data', 6),
    drugNum: int(7),
    isOpen: int(8),
  },
  sc_lightRing_skin_update_request: oneSkin,
  sc_lightRing_adornskin_request: wornSkin,
  sc_lightRing_useZhishengDan_request: skipped,

  sc_guardianship_init_request: {
    ...levels,
    drugNum: int(4),
    isOpen: int(5),
    adornId: int(6),
    skinData: list('skin_data', 7),
  },
  sc_guardianship_skin_update_request: oneSkin,
  sc_guardianship_skin_adorn_request: wornSkin,
  sc_guardianship_useZhishengDan_request: skipped,

  sc_roleGodSo_init_request: { ...levels, skinList: list('skin_data', 4), drugNum: int(5), adornId: int(6) },
  sc_roleGodSo_skin_update_request: oneSkin,
  sc_roleGodSo_skin_adorn_request: { skinId: int(0) },
  sc_roleGodSo_useZhishengDan_request: skipped,

  sc_godbook_init_info_request: { list: list('godbook_info', 0), taskList: list('godbook_tasks', 1) },
  sc_godbook_update_request: { info: one('godbook_info', 0) },
  sc_godbook_task_update_request: { info: one('godbook_tasks', 0) },
  godbook_info: {
    id: int(0),
    levelData: one('godbook_progress', 1),
    jingjieData: one('godbook_progress', 2),
    zhulingData: one('godbook_progress', 3),
  },
  godbook_progress: { level: int(0), exp: int(1) },
  godbook_tasks: { id: int(0), tasks: list('godbook_task', 1) },
  godbook_task: { id: int(0), progress: int(1), status: bool(2) },
});

/**
 * Declaration merging adds these records to the shared interface, so
 * `Sproto['sc_ride_upLevel_request']` is typed from the layout above and follows each change to
 * it.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
