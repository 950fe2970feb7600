import { reportError } from '../engine/base/report';

/** Hands what a promise brings to a callback. What the callback throws is its own fault and is reported. */
export function deliver<T>(promise: Promise<T>, callback: (data: T) => void): void {
  promise.then(callback).catch((error) => reportError(error, 'loaded'));
}
