import { askServer } from './askServer';
import { noteCall } from './hooks';
import { notices } from './notice';
import { part } from './phase';

interface Order {
  cpNo?: string;
  amount?: string;
  subject?: string;
}

/** "paid", "cancelled", or nothing when the player just leaves. */
function showOrder({ amount = '0', subject = '' }: Order): Promise<string> {
  const dialog = part<HTMLDialogElement>('cashier');
  dialog.querySelector('p')!.textContent = `${subject}\n${amount} 元`;
  dialog.returnValue = '';
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => resolve(dialog.returnValue);
  });
}

async function serve(order: Order): Promise<void> {
  await askServer('/launcher/order', order);
  const word = await showOrder(order);
  if (word) await askServer('/launcher/payment', { order, isPaid: word === 'paid' });
}

let isFree = Promise.resolve();

/** A cashier without money: the game server is told what the player says. Orders come one after the other. */
export function openCashier(order: Order): void {
  noteCall('__REC__', [order]);
  isFree = isFree.then(() => serve(order)).catch((error: Error) => notices.add(`支付失败：${error.message}`));
}
