import { NoticeQueue } from './NoticeQueue';
import { part } from './phase';

const dialog = part<HTMLDialogElement>('notice');

export const notices = new NoticeQueue((text) => {
  // Text from the server: data, never markup.
  dialog.querySelector('p')!.textContent = text;
  dialog.showModal();
});

dialog.addEventListener('close', () => notices.confirm());
