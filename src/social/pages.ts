/** The pages of this folder to which others lead, or which they show. */
export { FriendsMainInfoPanel } from './friend/ui/FriendsMainInfoPanel';
export { FriendsPanel } from './friend/ui/FriendsPanel';
export { MailListPanel } from './mail/ui/MailListPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
