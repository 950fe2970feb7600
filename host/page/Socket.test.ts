/*
 * Drives Socket through fake connections that its constructor's argument supplies, so that no
 * network is needed. Each test begins with a new socket that has called connect but is not open
 * yet. The fakes gather in opened, and what the proxy hears gathers in seen, in order; some tests
 * empty seen first to leave out the reports of the opening.
 */
import { beforeEach, expect, it } from 'vitest';
import { Socket, type WebSocketLike } from './Socket';

class FakeWebSocket implements WebSocketLike {
  binaryType = '';
  readyState = 0;
  onopen: WebSocketLike['onopen'] = null;
  onmessage: WebSocketLike['onmessage'] = null;
  onclose: WebSocketLike['onclose'] = null;
  sent: Uint8Array[] = [];

  constructor(readonly url: string) {}

  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  /**
   * 1006 is the code a browser gives when a connection ends without a closing handshake.
   */
  drop(code = 1006) {
    this.readyState = 3;
    this.onclose?.({ code });
  }
  send(bytes: Uint8Array) {
    this.sent.push(bytes);
  }
  /**
   * Only begins to close and calls nobody; a browser, too, reports the end later, which drop plays
   * here.
   */
  close() {
    this.readyState = 2;
  }
}

let opened: FakeWebSocket[];
let seen: unknown[];
let socket: Socket;

beforeEach(() => {
  opened = [];
  seen = [];
  socket = new Socket((url) => {
    opened.push(new FakeWebSocket(url));
    return opened.at(-1)!;
  });
  socket.proxy = {
    onSocketConnected: () => seen.push('connected'),
    // Notes the state as well, to show that it has changed before the proxy hears of the check.
    onFinishCheck: (status) => seen.push(['check', status, socket.GetSocketState()]),
    onSocketRead: (bytes) => seen.push([...bytes]),
    onSocketClose: (code) => seen.push(['close', code]),
  };
  socket.connect('game.example', '9000');
});

it('reports a connection, then that its account is to be checked, and can already send', () => {
  const [web] = opened as [FakeWebSocket];
  expect(web.url).toBe('ws://game.example:9000/');
  web.open();
  expect(seen).toEqual(['connected', ['check', Socket.STATUS_CHECKING, Socket.STATUS_CHECKING]]);
  socket.sendPack(new Uint8Array([1, 2]));
  expect(web.sent).toEqual([new Uint8Array([1, 2])]);
});

it('hands over each frame as one package', () => {
  opened[0].open();
  seen.length = 0;
  opened[0].onmessage?.({ data: new Uint8Array([7, 8]).buffer });
  // Anything but an ArrayBuffer is passed over.
  opened[0].onmessage?.({ data: 'text is no package' });
  expect(seen).toEqual([[7, 8]]);
});

it.each([true, false])('reports a drop and a connection that failed (was open: %s)', (wasOpen) => {
  if (wasOpen) opened[0].open();
  seen.length = 0;
  opened[0].drop();
  expect(seen).toEqual([['close', 1006]]);
  expect([socket.connected, socket.GetSocketState()]).toEqual([false, Socket.STATUS_DISCONNECT]);
});

it('keeps silent about its own closing, and about whatever an older connection still does', () => {
  const [old] = opened as [FakeWebSocket];
  old.open();
  seen.length = 0;
  socket.close();
  // By now close has taken the handlers off the old connection, so its late end reaches nobody.
  old.drop(1000);
  socket.connect('game.example', '9000');
  old.drop();
  expect(seen).toEqual([]);
  opened[1].open();
  expect(seen).toHaveLength(2);
});
