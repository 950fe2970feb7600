import { beforeEach, expect, test, vi } from 'vitest';
import { capabilities } from '../../engine/base/capabilities';
import { ResourceEvent, resources } from '../../engine/res/ResourceManager';
import { type Question, setDialogs } from '../registry/dialogs';
import { LocationProperty } from './LocationProperty';
import { startTestHost, type TestHost } from './testLauncher';

let host: TestHost;
const withConfig = (config: Record<string, unknown>) => {
  host.page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: config };
};

beforeEach(() => {
  host = startTestHost();
  capabilities.os = 'Android';
});

test('has its defaults without a client config, and notes the system', () => {
  expect(LocationProperty.IsWecome()).toBe(true);
  expect(LocationProperty.UnRecharge()).toBe(false);
  expect(LocationProperty.VerPlat).toBe(999999);
  LocationProperty.init();
  LocationProperty.ResetRESLoader();
  expect(host.page.__CONFIG__?.__CLIENT_CONFIG_PARAM__).toEqual({ system: 'Android' });
  withConfig({ webcome: null, unRecharge: 1 });
  expect([LocationProperty.IsWecome(), LocationProperty.UnRecharge()]).toEqual([true, true]);
});

test.each([
  ['?os=ios', 100, {}, 'Android', false],
  ['?os=ios', 0, {}, 'Android', true],
  ['?os=x', 100, { forceRecharType: 2 }, 'Android', false],
  ['', 0, { forceRecharType: 1 }, 'iOS', true],
  ['', 0, {}, 'Mac OS', false],
  ['', 0, {}, 'Plan 9', true],
])('page "%s", GM level %i, switches %j on %s: Android prices %s', (query, level, config, os, expected) => {
  host = startTestHost({ location: { href: `http://x/${query}` } });
  host.main.GmLevel = level;
  withConfig(config);
  capabilities.os = os;
  expect(LocationProperty.isAndroidRecharge()).toBe(expected);
});

test('reads the page address', () => {
  host = startTestHost({ location: { href: 'http://x/?a=1=2&bb&c=%41&a=3#d=4' } });
  expect(['a', 'bb', 'c', 'd'].map(LocationProperty.GetQueryString)).toEqual(['1=2', null, '%41', null]);
});

test('falls back where the page has no hook', () => {
  withConfig({ isSwitchAccount: true, custionServer: true, userIDType: 1 });
  expect(LocationProperty.isSwitchAccount()).toBe(true);
  expect(LocationProperty.isCustionServer()).toBe(true);
  expect(LocationProperty.GetUserID()).toBe(0);
  const answer = vi.fn();
  LocationProperty.CheckMessageLct('hi', answer);
  expect(answer).toHaveBeenCalledWith(true, 'hi', 'succ');
  LocationProperty.CheckIsFollow(answer);
  expect(answer).toHaveBeenCalledTimes(1);
  LocationProperty.switchAccount();
  LocationProperty.Reload();
  expect(host.calls.map(([name]) => name)).toEqual(['Reload', 'Reload']);
});

test('asks the page only where its switch says so', () => {
  host.page.__CUSTION_SERVER_OPEN__ = vi.fn(() => false);
  host.page.__GET_SDK_USER_ID__ = () => 'u1';
  expect(LocationProperty.isCustionServer()).toBe(false);
  expect(host.page.__CUSTION_SERVER_OPEN__).not.toHaveBeenCalled();
  expect(LocationProperty.GetUserID()).toBe(0);
  withConfig({ custionServer: true, userIDType: 1 });
  expect(LocationProperty.isCustionServer()).toBe(false);
  expect(host.page.__CUSTION_SERVER_OPEN__).toHaveBeenCalledTimes(1);
  expect(LocationProperty.GetUserID()).toBe('u1');
});

test('tells the launcher of failed loads until the game is entered', () => {
  const fail = () => resources.dispatchEventWith(ResourceEvent.ITEM_FIRST_FAILURE, false, { item: { name: 'pic' } });
  LocationProperty.init();
  LocationProperty.init();
  fail();
  LocationProperty.ResetRESLoader();
  fail();
  expect(host.calls).toEqual([['UploadEnterGame', { id: 12, content: 'pic' }]]);
});

test("gives the page the game's own dialog", () => {
  const asked: Question[] = [];
  setDialogs({ ask: (question) => void asked.push(question) });
  LocationProperty.InitWindowFun();
  const answers: unknown[] = [];
  const owner = {};
  const note = function (this: unknown, ok: boolean) {
    answers.push(this === owner, ok);
  };
  host.page.__GAME_ALERT__?.('text', note, 'yes', 'no', 'title', owner);
  asked[0]?.onCancel?.();
  asked[0]?.onConfirm?.();
  expect(asked[0]).toMatchObject({ text: 'text', confirmLabel: 'yes', cancelLabel: 'no', style: 'normal' });
  expect(answers).toEqual([true, false, true, true]);
  setDialogs();
});
