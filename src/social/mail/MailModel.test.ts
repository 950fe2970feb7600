/*
 * Feeds MailModel with messages of a fake server and checks the order of its mails and its silence
 * about unknown ones. Before each test four mails are loaded and the notice of that is cleared
 * away, so that changed records only what the test itself sets off.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { MailModel } from './MailModel';
import { byUrgency } from './mailOrder';

let kernel: Kernel;
let model: MailModel;
const open = vi.fn();
const changed = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  kernel = startKernel();
  GG.ViewManager = { open } as unknown as typeof GG.ViewManager;
  model = new MailModel();
  GG.MessageCenter.addListener(MessageDef.MAIL_DATA_CHANGE, changed, model);
  kernel.server.push(S2cProtocol.sc_mail_init_info, {
    mailData: [
      { handle: 1, times: 10, type: 1, receive: 1 },
      { handle: 2, times: 20, type: 1 },
      { handle: 3, times: 30, type: 1, receive: 1 },
      { handle: 4, times: 5, receive: 1 },
    ],
  });
  kernel.advance(50);
  changed.mockClear();
});

const handles = () => model.mailData.map(({ handle }) => handle);

test('mails come newest first, and in the list by what they still want', () => {
  expect(handles()).toEqual([3, 2, 1, 4]);
  kernel.server.push(S2cProtocol.sc_mail_add_info, { mailData: { handle: 5, times: 4 } });
  // A new mail goes to the front without sorting: handle 5 leads although its time, 4, is the
  // oldest.
  expect(handles()).toEqual([5, 3, 2, 1, 4]);
  // Unread 4 and 5 lead, newest first; then 2, read but with gifts waiting; then 3 and 1, which
  // want nothing more. The sort changes mailData itself, so getMailByReceive then finds 5 before 2
  // and turns them round.
  expect(model.mailData.sort(byUrgency).map(({ handle }) => handle)).toEqual([4, 5, 2, 3, 1]);
  expect(model.getMailByReceive().map(({ handle }) => handle)).toEqual([2, 5]);
});

test('news of a mail that is gone opens nothing and changes nothing', () => {
  kernel.server.push(S2cProtocol.sc_mail_detailed_info, { mailData: { handle: 9 }, text: '?' });
  kernel.server.push(S2cProtocol.sc_mail_delete, { handle: 9 });
  kernel.advance(50);
  // No mail has handle 9, so currentMailHandle stays 0, which matches no mail either.
  expect([open.mock.calls, changed.mock.calls, model.getCurrentMail()]).toEqual([[], [], null]);
  model.sendGetItem([]);
  expect(kernel.server.requests(C2sProtocol.cs_mail_get_reward)).toEqual([]);
});
