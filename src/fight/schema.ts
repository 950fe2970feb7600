import { type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_raid_chapter_mondata_request: { mondata: list('monster_data', 0) },
  monster_data: {
    id: int(0),
    name: text(1),
    type: int(2),
    level: int(3),
    speed: int(4),
    ms: int(5),
    actionid: int(6),
    actionkey: text(7),
    head: text(8),
    hinder: one('monster_hinder', 9),
    atttype: int(10),
    skill: ints(11),
    scale: int(12),
    state: int(13),
    gt: int(14),
    gl: int(15),
    talk: text(16),
    HPquantity: int(17),
    ptime: int(18),
    hp: int(19),
    attrs: list('attribute_data', 20),
  },
  monster_hinder: { x: int(0), y: int(1), w: int(2), h: int(3) },

  sc_scene_entitys_request: { entitydatas: list('scene_entity_data', 0) },
  /** Anyone who stands in a battle. `attrs` goes by `AttributeType`, `shows.shows` by `RoleShowType`. */
  scene_entity_data: {
    handler: int(0),
    playerid: int(1),
    x: int(2),
    y: int(3),
    type: int(4),
    camp: int(5),
    superarmor: int(6),
    maxarmor: int(7),
    cfgid: int(8),
    heroSkin: int(9),
    monid: int(10),
    shows: one('scene_entity_shows', 11),
    skills: list('entity_skill_info', 12),
    attrs: ints(13),
    stat: int(14),
    isleader: int(15),
    assist: int(16),
  },
  scene_entity_shows: {
    sex: int(0),
    name: text(1),
    shows: ints(2),
    godweapontp: int(3),
    godweaponlv: int(4),
    job: int(5),
    level: int(6),
    id: int(7),
    guildname: text(8),
  },
  entity_skill_info: { id: int(0), cd: int(1), cdtime: int(2), index: int(3) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
