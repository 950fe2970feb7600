import type { ActivityInfo } from '../../../src/activity/data/ActivityBaseData';
import type { ActivityShowRow } from '../../../src/activity/showRow';
import type { PushBody, RequestBody } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import type { Run } from './calendar';
import type { OwnActivity } from './own';

/** One activity of the server's calendar. */
export interface Sample<Row = object> {
  id: number;
  /** Where and how it is shown. */
  show: Omit<ActivityShowRow, 'id' | 'actType'>;
  rows?: readonly Row[];
  /** When it begins, in hours after the server's opening: at once if nothing is said, below 0 it was there before. */
  begins?: number;
  /** The days that it lasts, up to a midnight; without an end if nothing is said. */
  days?: number;
}

type Indexes = NonNullable<RequestBody<'cs_get_activity_reward'>>;
type Handler<State, Row> = (own: OwnActivity<State, Row>, indexes: Indexes) => void;

/**
 * The rules of a type of activities. A handler checks first, then pays and gives through `own.give` and `own.exchange`,
 * and notes it in `own.state` at last. Whatever changes what `tell` says is sent to the player by itself.
 */
export interface ActivityKind<State = object, Row = object> {
  type: number;
  /** The member by which its rows name their activity. */
  idKey?: 'Id' | 'id' | 'index';
  /** Its first row stands for a whole record, without a list around it. */
  hasOneRow?: boolean;
  samples: readonly Sample<Row>[];
  /** What is kept of a player, made when he first sees the activity: plain data. */
  begin?(player: Player, rows: readonly Row[]): State;
  /** What the player is told of himself. */
  tell?(own: OwnActivity<State, Row>): Omit<ActivityInfo, 'baseData' | 'btncfg' | 'config'>;
  /** For activities whose time differs from player to player. */
  isOpen?(own: OwnActivity<State, Row>): boolean;
  /** Takes what the player has reached or paid for. What is left at the end is taken through it for him. */
  reward?: Handler<State, Row>;
  common?: Handler<State, Row>;
  buy?: (own: OwnActivity<State, Row>, index: number) => void;
  pay?: Handler<State, Row>;
  rank?(own: OwnActivity<State, Row>): Omit<NonNullable<PushBody<'sc_activity_rank_info'>>, 'type'>;
  /** Answers whether the goods that were paid with money are this activity's. */
  paid?(own: OwnActivity<State, Row>, payId: number, ordered: number): boolean;
  /** The player has come back: finishes what was left half done. */
  enter?(own: OwnActivity<State, Row>): void;
  newDay?(own: OwnActivity<State, Row>): void;
  /** Once, when its time is over. */
  over?(server: GameServer, run: Run): void;
  veteran?(own: OwnActivity<State, Row>): void;
}

/** For the list `kinds` of a file in `kinds/`, which nothing else lists. */
export const activityKind = <State extends object = object, Row extends object = object>(
  kind: ActivityKind<State, Row>,
): ActivityKind => kind as unknown as ActivityKind;
