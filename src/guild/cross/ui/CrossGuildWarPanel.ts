import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';

const CrossGuildWarSkin = pageSkin('CrossGuildWarSkin');

/** The page of the war between guilds of several servers. No window shows it yet. */
export class CrossGuildWarPanel extends skinned(BaseView, CrossGuildWarSkin) {
  static override NAME = '联盟战';
}
