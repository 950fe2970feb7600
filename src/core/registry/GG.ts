import { reportError } from '../../engine/base/report';
import type { MessageCenter } from '../events/MessageCenter';
import type { BaseSystem } from './BaseSystem';

/** The one place from which the client's managers and models are reached. It knows them by type only. */
export class GG {
  static MessageCenter: MessageCenter;

  /** Every model, in the order of construction. */
  static readonly AllModule: BaseSystem[] = [];

  /** The tables can be read. */
  static InitConfig(): void {
    GG._tellAll('InitConfig');
  }

  /** The open day of the server changed. */
  static OnDayTimer(): void {
    GG._tellAll('OnDayTimer');
  }

  /** The connection closed. */
  static OnSocketClose(): void {
    GG._tellAll('OnSocketClose');
  }

  /** Reaches models that are constructed meanwhile too. One that fails does not keep the others from it. */
  private static _tellAll(signal: 'InitConfig' | 'OnDayTimer' | 'OnSocketClose'): void {
    for (let i = 0; i < GG.AllModule.length; i++) {
      try {
        GG.AllModule[i]![signal]();
      } catch (error) {
        reportError(error, signal);
      }
    }
  }
}
