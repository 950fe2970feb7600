import { reportError } from '../engine/base/report';
import { PackageError } from './codec/errors';
import { openPackage } from './packages';
import { SprotoReceiver } from './SprotoReceiver';
import { SprotoSender } from './SprotoSender';

/** The client's end of the protocol, apart from the connection that carries the packages. */
export class SprotoCore {
  readonly sender = new SprotoSender();
  readonly receiver = new SprotoReceiver();

  /** Handles one received package. Whatever is wrong with it goes to the console; nothing is thrown. */
  Dispatch(bytes: Uint8Array): void {
    try {
      const received = openPackage(bytes);
      if (received.type) this.receiver.HandlerType(received.type, received);
      else this.sender.HandlerSession(received.session, received);
    } catch (error) {
      if (error instanceof PackageError) console.error(error.message);
      else reportError(error, 'package');
    }
  }
}
