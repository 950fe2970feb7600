import type { Launcher } from '../../src/core/host/launcher';
import type { PaymentOrder } from '../../src/recharge/PaymentEntry';
import { askServer } from './askServer';
import { noteCall } from './hooks';
import { notices } from './notice';
import { part } from './phase';

/** "paid", "cancelled", or nothing when the player just leaves. */
function showOrder({ amount, subject }: PaymentOrder): Promise<string> {
  const dialog = part<HTMLDialogElement>('cashier');
  dialog.querySelector('p')!.textContent = `${subject}\n${amount} 元`;
  dialog.returnValue = '';
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => resolve(dialog.returnValue);
  });
}

async function serve(order: PaymentOrder): Promise<void> {
  const { mConnectServerData: server } = (globalThis as unknown as Launcher).Main;
  await askServer('/launcher/order', order, server?.ip);
  const word = await showOrder(order);
  if (word) await askServer('/launcher/payment', { order, isPaid: word === 'paid' }, server?.ip);
}

let isFree = Promise.resolve();

/** A cashier without money: the game server is told what the player says. Orders come one after the other. */
export function openCashier(order: PaymentOrder): void {
  noteCall('__REC__', [order]);
  isFree = isFree.then(() => serve(order)).catch((error: Error) => notices.add(`支付失败：${error.message}`));
}
