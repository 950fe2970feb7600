/** The windows of this folder, known by these names to everybody. */
export { ChatPanel } from './chat/ui/ChatPanel';
export { FansTipsPanel } from './friend/ui/FansTipsPanel';
export { FriendMainPanel } from './friend/ui/FriendMainPanel';
export { FriendTipsPanel } from './friend/ui/FriendTipsPanel';
export { MailDetailedWin } from './mail/ui/MailDetailedWin';
export { MailWin } from './mail/ui/MailWin';
export { ChangeHeadBg } from './player/ui/ChangeHeadBg';
export { CityPlayerDetailsPanel } from './player/ui/CityPlayerDetailsPanel';
export { HeroDetailsPanel } from './player/ui/HeroDetailsPanel';
export { PlayerChangeNamePanel } from './player/ui/PlayerChangeNamePanel';
export { PlayerChatpanel } from './player/ui/PlayerChatpanel';
export { PlayerDetailsPanel } from './player/ui/PlayerDetailsPanel';
export { PlayerDetailsWin } from './player/ui/PlayerDetailsWin';
export { RoleDetailCom } from './player/ui/RoleDetailCom';
export { SelfDetailPanel } from './player/ui/SelfDetailPanel';
export { SystemSettingPanel } from './settings/ui/SystemSettingPanel';

declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
