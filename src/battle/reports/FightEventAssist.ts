import { serverClock } from '../../core/time/serverClock';
import type { Sproto } from '../../net/schema';
import { EntityAction } from '../constants/battle';

type Report = Sproto['event_entity_cs'];

const INTERVAL = 100;
const MOST_REACTIONS = 5;
const [DAMAGE, FIGHT] = [1, 2];
const ACTION = 4;

/**
 * Collects this client's reports of a battle and sends them in batches. Only a new report sends a batch, so the last
 * ones of a battle may never go out.
 */
export class FightEventAssist {
  /** Whether to log what the server sends during a battle. */
  static reportOut = false;

  private action_events: Report[] = [];
  /** Number of reactions to hits in the batch. */
  private count = 0;
  private time = 0;
  private _heard: Sproto['event_entity_sc'][] = [];

  constructor(private readonly _send: (list: Report[]) => void) {}

  /** A battle begins. */
  Start(): void {
    this.time = serverClock.milliseconds;
    this.action_events = [];
    this.count = 0;
    this._heard = [];
  }

  AddFightEvent(fight: Sproto['event_entity_fight']): void {
    if ((fight.type ?? 0) > EntityAction.Attack) this.count++;
    this._add({ type: FIGHT, fight });
  }

  AddDamageEvent(damage: Sproto['event_entity_damage']): void {
    this._add({ type: DAMAGE, damage });
  }

  CheckSend(): void {
    const now = serverClock.milliseconds;
    if (now - this.time <= INTERVAL && this.count < MOST_REACTIONS) return;
    const list = this.action_events;
    this.time = now;
    this.action_events = [];
    this.count = 0;
    this._send(list);
  }

  AddReport(action: Sproto['sc_scene_entity_action_request']): void {
    if (FightEventAssist.reportOut) this._heard.push({ type: ACTION, action });
  }

  AddReports(list: readonly Sproto['event_entity_sc'][]): void {
    if (FightEventAssist.reportOut) this._heard.push(...list);
  }

  ReportOut(): void {
    if (FightEventAssist.reportOut && this._heard.length) console.log(JSON.stringify(this._heard));
  }

  private _add(report: Report): void {
    this.action_events.push(report);
    this.CheckSend();
  }
}
