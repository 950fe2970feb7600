import { noteCall } from './hooks';
import { part } from './phase';

interface Order {
  cpNo?: string;
  amount?: string;
  subject?: string;
}

/** A cashier without money: the player says "paid", and the game server is told. */
export function openCashier(order: Order): void {
  noteCall('__REC__', [order]);
  const dialog = part<HTMLDialogElement>('cashier');
  dialog.querySelector('p')!.textContent = `${order.subject ?? ''}\n${order.amount ?? '0'} 元`;
  dialog.returnValue = '';
  dialog.onclose = () => {
    if (dialog.returnValue !== 'paid') return;
    void fetch('/launcher/paid', { method: 'POST', body: JSON.stringify(order) });
  };
  if (!dialog.open) dialog.showModal();
}
