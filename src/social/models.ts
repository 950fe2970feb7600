/** What this folder adds to the registry, by these names. */
export { Chat } from './chat/Chat';
export { FriendModel } from './friend/FriendModel';
export { MailModel } from './mail/MailModel';
export { PlayerInfoModel } from './player/PlayerInfoModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
