/*
 * Offers a reward for putting the game on the desktop: the skin and the action below fill in the
 * award window that such offers share.
 */
import { hostPage } from '../../../core/host/page';
import { skinned } from '../../../engine/ui/skin';
import { PlatformAwardType } from '../PlatformAwardModel';
import { type PlatformAction, PlatformAwardWin, platformAwardSkin } from './PlatformAwardWin';

const AddDesktopSkin = platformAwardSkin('AddDesktopSkin', {
  title: '添加桌面',
  picture: 'ui_ptyl_zhuomian',
  text: '将游戏添加到桌面，随时随地进入游戏',
});

/** Rewards whoever puts the game on his desktop. */
export class AddDesktopWin extends skinned(PlatformAwardWin, AddDesktopSkin) {
  protected readonly tracked = [10003, 'addtoDesktop'] as const;
  protected readonly action: PlatformAction = {
    type: PlatformAwardType.AddDesktop,
    label: '添加桌面',
    failure: '添加桌面失败',
    // On a page without this hook neither callback is called, so a tap brings no answer.
    run: (success, failure) => hostPage().__addDesktopMethod__?.(success, failure),
  };
}
