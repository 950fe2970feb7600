/** What players and their like show. The weapon has other names outside of battles. */
export interface EntityShows {
  sex?: number;
  name?: string;
  level?: number;
  /** By `RoleShowType`. */
  shows?: readonly number[];
  godweapontp?: number;
  godweaponlv?: number;
  godtp?: number;
  godlv?: number;
}

/** What a thing came from, the server's record or a row, as far as things read it. */
export interface ThingSource {
  /** By `AttributeType`. */
  attrs?: number[];
  shows?: EntityShows;
  /** Of a general. */
  cfgid?: number;
  /** Of a monster. */
  monid?: number;
  superarmor?: number;
  maxarmor?: number;
  /** Place in the formation. */
  stat?: number;
  isleader?: number;
  assist?: number;
  camp?: number;
  status?: number;
  /** Names of monsters and of figures in the city. */
  name?: string;
  npcname?: string;
  npcid?: string | number;
  functionname?: string;
  /** The buff that an effect stands for. */
  buffId?: number;
}

/** What a thing was built from, as far as things read it. */
export interface ThingParam {
  /** 1 is the usual size. */
  scale?: number;
  name?: string;
  level?: number;
  /** Picture of the head: that of a certain monster, and that of its kind. */
  head?: string | number;
  icon?: string | number;
  /** What it is best at. */
  atttype?: number;
  /** Where a thing of an activity map walks to. */
  x?: number;
}

/** A player in the main city or on an activity map. */
export interface CityEntity extends ThingSource {
  playerid?: number;
  x?: number;
  y?: number;
}

export interface CityNpcRow extends ThingSource {
  npcid: string | number;
  /** Cell. */
  npcpos: readonly number[];
  /** His portrait, and what he may say. */
  icon?: string;
  des?: readonly string[];
}

/** What is known of a player who is not there. */
export interface PlayerDetails {
  dbid?: number;
  sex?: number;
  job?: number;
  name?: string;
  level?: number;
  guildName?: string;
  power?: number;
  shows?: readonly number[];
}
