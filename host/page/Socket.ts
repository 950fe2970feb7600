import type { LauncherSocket, SocketProxy } from '../../src/core/host/launcher';

/** The part of the browser's WebSocket that is used here. */
export interface WebSocketLike {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onclose: ((event: { code: number }) => void) | null;
  send(bytes: Uint8Array): void;
  close(): void;
}

const isOpen = 1;

/** Carries the client's packages to the game server: one binary frame for each. */
export class Socket implements LauncherSocket {
  static readonly STATUS_DISCONNECT = 0;
  static readonly STATUS_CHECKING = 1;
  static readonly STATUS_COMMUNICATION = 2;
  private static _instance: Socket | undefined;

  static ins(): Socket {
    this._instance ??= new Socket((url) => new WebSocket(url) as unknown as WebSocketLike);
    return this._instance;
  }

  proxy: SocketProxy | undefined;
  _host = '';
  _port = '';
  /** Told of every change of state, so that the page can follow. */
  onStatus: ((status: number) => void) | undefined;
  private _status = Socket.STATUS_DISCONNECT;
  private _socket: WebSocketLike | undefined;

  constructor(private readonly _open: (url: string) => WebSocketLike) {}

  get connected(): boolean {
    return this._socket?.readyState === isOpen;
  }

  GetSocketState(): number {
    return this._status;
  }

  updateStatus(status: number): void {
    if (this._status === status) return;
    this._status = status;
    this.onStatus?.(status);
  }

  connect(host: string, port: string): void {
    this.close();
    this._host = host;
    this._port = port;
    const socket = this._open(`${globalThis.location?.protocol === 'https:' ? 'wss' : 'ws'}://${host}:${port}/`);
    this._socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      this.updateStatus(Socket.STATUS_CHECKING);
      this.proxy?.onSocketConnected();
      this.proxy?.onFinishCheck(Socket.STATUS_CHECKING);
    };
    socket.onmessage = (event) => {
      if (event.data instanceof ArrayBuffer) this.proxy?.onSocketRead(new Uint8Array(event.data));
    };
    socket.onclose = (event) => {
      this._forget();
      this.updateStatus(Socket.STATUS_DISCONNECT);
      this.proxy?.onSocketClose(event.code);
    };
  }

  /** The client's own wish: nobody is told, and the old connection is not heard any more. */
  close(): void {
    const socket = this._socket;
    this._forget();
    socket?.close();
    this.updateStatus(Socket.STATUS_DISCONNECT);
  }

  sendPack(bytes: Uint8Array): void {
    if (this.connected) this._socket?.send(bytes);
  }

  private _forget(): void {
    if (!this._socket) return;
    this._socket.onopen = this._socket.onmessage = this._socket.onclose = null;
    this._socket = undefined;
  }
}
