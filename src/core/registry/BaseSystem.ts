import type { C2sId, PushHandler, ReplyHandler, RequestOf, S2cId } from '../../net/messages';
import { follow } from '../events/follow';
import { MessageDef } from '../events/MessageDef';
import { noteChange, noteRead } from '../events/reads';
import { serverClock } from '../time/serverClock';
import { TimerManager } from '../timer/TimerManager';
import { BaseClass } from './BaseClass';
import type { RecordHandler } from './connection';
import { GG } from './GG';

/** Maps, sets, and whatever else can be emptied. */
interface Clearable {
  clear(): void;
}

/**
 * Base of every feature model. Constructing it enters it in `GG.AllModule`, through which the methods below are called.
 */
export abstract class BaseSystem extends BaseClass {
  protected m_Init = false;
  private readonly _toldAtSignIn: Clearable[] = [];

  /** A part names the model through which it is reached. */
  constructor(readonly partOf?: BaseSystem) {
    super();
    GG.AllModule.push(this);
  }

  /** The tables can be read. `Init` runs once, however often this is called. */
  InitConfig(): void {
    if (this.m_Init) return;
    this.m_Init = true;
    this.Init();
  }

  /**
   * Marks what the server tells at each sign-in. It is emptied before: much may have changed while the connection was
   * broken, and what is gone is not mentioned.
   */
  protected perSignIn<State extends Clearable>(state: State): State {
    this._toldAtSignIn.push(state);
    return state;
  }

  /** For what needs the tables. */
  protected Init(): void {}

  /** Makes the handler the only one of a push. */
  protected regNetMsg<Id extends S2cId>(id: Id, handler: PushHandler<Id>): void {
    GG.GameSocket.AddHandler(id, this._changing(handler), this);
  }

  /** One more handler of a push that several models receive, called in order of registration. */
  protected RegNetMsgs<Id extends S2cId>(id: Id, handler: PushHandler<Id>): void {
    GG.GameSocket.AddHandlers(id, this._changing(handler), this);
  }

  /** Sends a request and answers whether it went out. The handler is called on this model with the reply. */
  protected Rpc<Id extends C2sId>(id: Id, record?: RequestOf<Id>, handler?: ReplyHandler<Id>): boolean {
    if (GG.GameSocket.bShowLog) GG.GameSocket.log('SendType', id, record);
    return GG.GameSocket.Rpc(id, record, handler && this._changing(handler), this);
  }

  /**
   * Asks the server again at the moment at which it will have something new, in server seconds or 0 for none: the player
   * is to learn of it while no window shows it, too.
   */
  protected askWhenDue(dueAt: () => number, ask: () => void): void {
    const askAfter = (seconds: number) => {
      TimerManager.ins().doTimer(1000 * (seconds + serverClock.greatestLead), 1, ask, this);
    };
    follow(() => {
      noteRead(this);
      const left = dueAt() - serverClock.seconds;
      if (left > 0) askAfter(left);
    });
    // The clock may have leapt past the moment. Not with each news: the answer may name the same moment again.
    const catchUp = () => {
      const at = dueAt();
      if (at && at <= serverClock.seconds) askAfter(0);
    };
    GG.MessageCenter.addListener(MessageDef.NEW_MINUTE, catchUp, this);
  }

  /** Whatever the server tells may change the model. */
  private _changing(handler: RecordHandler): RecordHandler {
    return (record) => {
      handler.call(this, record);
      noteChange(this);
    };
  }

  /** The open day of the server changed. */
  OnDayTimer(): void {}

  /** The connection closed. */
  OnSocketClose(): void {}

  /** The role is about to enter the game, and the server to tell everything. Until then windows show what they had. */
  beginAnew(): void {
    for (const state of this._toldAtSignIn) state.clear();
    this.OnSignIn();
  }

  /** For what the server tells at each sign-in and cannot be marked as such: single values. */
  protected OnSignIn(): void {}
}
