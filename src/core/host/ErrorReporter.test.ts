import { beforeEach, expect, test, vi } from 'vitest';
import { capabilities } from '../../engine/base/capabilities';
import { reportError, setErrorReporter } from '../../engine/base/report';
import { type HttpRequest, sendHttp, setHttpSender } from '../../engine/res/http';
import { clock } from '../../engine/time/clock';
import { GG } from '../registry/GG';
import { startKernel } from '../testing';
import { ccode } from './ccode';
import { collectFailure, installErrorReporter, isOwnFailure, reportRenderMode } from './ErrorReporter';
import { settings } from './settings';
import { startTestHost, type TestHost } from './testLauncher';

let host: TestHost;
let sent: HttpRequest[];
const failure = (stack: string) => Object.assign(new Error(), { stack });
const textOf = ({ body = '' }: HttpRequest) => decodeURI(ccode.decrypt(body.split('content=')[1], '123'));

beforeEach(() => {
  startKernel();
  sent = [];
  setHttpSender((request) => void sent.push(request));
  host = startTestHost({ __CONFIG__: { __ERROR_UP_URL__: 'http://collector/x', __GAME_ID__: 'a&b' } });
  settings.errorKey = '123';
  GG.actorModel = { actorID: 5, name: '名' } as typeof GG.actorModel;
  setErrorReporter(() => {});
});

test('sends equal failures once, and others together after a pause', () => {
  installErrorReporter();
  collectFailure(failure('early'));
  expect(sent).toHaveLength(0);
  clock.advance(5001);
  reportError(failure('a|b 中\ud800'), 'somewhere');
  collectFailure(failure('a|b 中\ud800'));
  collectFailure(failure('c'));
  collectFailure(failure(''));
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ url: 'https://collector/x', method: 'POST' });
  expect(sent[0].body).toMatch(/^gameid=a%26b&platformid=3&title=error&content=[\d@]+$/);
  expect(textOf(sent[0])).toBe('3|account|5|名|7||early^^^a|b 中\ufffd');
  clock.advance(5001);
  collectFailure(failure('c'));
  expect(textOf(sent[1])).toBe('3|account|5|名|7||a|b 中\ufffd^^^c');
});

test('keeps the text when it cannot be sent', () => {
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  installErrorReporter();
  clock.advance(5001);
  setHttpSender(() => {
    throw new Error('offline');
  });
  collectFailure(failure('a'));
  expect(host.page.errorstr).toBe('a');
});

test('notes only so much while nothing can be sent', () => {
  installErrorReporter();
  for (let i = 0; i < 200; i++) collectFailure(failure(`${i} ${'x'.repeat(1000)}`));
  expect(host.page.errorstr!.length).toBeLessThan(60_000);
});

test('notes the render mode at once and once', () => {
  const submitError = vi.fn();
  host.page.submitError = submitError;
  capabilities.renderMode = 'canvas';
  reportRenderMode();
  expect(submitError).not.toHaveBeenCalled();
  installErrorReporter();
  reportRenderMode();
  reportRenderMode();
  capabilities.renderMode = 'webgl';
  expect(submitError).toHaveBeenCalledTimes(1);
  expect(host.page.errorstr).toBe('Game renderMode is canvas');
});

test('leaves the page alone where the page says so', () => {
  host.page.closeError = true;
  installErrorReporter();
  expect(host.page).not.toHaveProperty('errorstr');
});

test("tells the client's failures from those of the page", () => {
  let own: unknown;
  setHttpSender(() => {
    own = new Error('called by the client');
  });
  sendHttp({ url: '' });
  expect(isOwnFailure(own)).toBe(true);
  expect(isOwnFailure(failure('at http://page/sdk.js:1:1'))).toBe(false);
});
