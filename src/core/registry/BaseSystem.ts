import { BaseClass } from './BaseClass';
import { GG } from './GG';
import { getNetLink, type RecordHandler } from './netLink';

/** Base of every feature model: it joins the registry when constructed and is told of the client's life from there. */
export abstract class BaseSystem extends BaseClass {
  protected m_Init = false;

  constructor() {
    super();
    GG.AllModule.push(this);
  }

  /** The tables can be read. `Init` runs once, however often this is called. */
  InitConfig(): void {
    if (this.m_Init) return;
    this.m_Init = true;
    this.Init();
  }

  /** For what needs the tables. */
  protected Init(): void {}

  /** Makes the handler the only one of a push. */
  protected regNetMsg(id: number, handler: RecordHandler): void {
    getNetLink().AddHandler(id, handler, this);
  }

  /** One more handler of a push that several models receive, called in order of registration. */
  protected RegNetMsgs(id: number, handler: RecordHandler): void {
    getNetLink().AddHandlers(id, handler, this);
  }

  /** Sends a request and answers whether it went out. The handler receives the reply. */
  protected Rpc(id: number, record?: object, handler?: RecordHandler): boolean {
    return getNetLink().Rpc(id, record, handler, this);
  }

  /** The open day of the server changed. */
  OnDayTimer(): void {}

  /** The connection closed. */
  OnSocketClose(): void {}
}
