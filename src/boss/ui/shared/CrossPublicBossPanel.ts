import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { HelpType } from '../../../ui/framework/HelpType';
import { crossBosses } from '../../sharedBosses';
import { PublicBossPanel } from './PublicBossPanel';
import { CrossPublicBossItem } from './SharedBossItem';
import { SharedBossPage } from './SharedBossPage';

/** Bosses whom the players of all servers fight. */
export class CrossPublicBossPanel extends SharedBossPage {
  static override NAME = '全民首领';
  static override ICON = 'sl_qm';
  static override TITLE = '首领';
  static override OPENID = DeblockingType.TYPE_2077;
  static override TAG = TagType.CrossdPublicBoss;
  static override HELP = HelpType.PublicBoss;

  protected readonly play = crossBosses;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = CrossPublicBossItem;
  }

  override OnOpen(): void {
    this.begin(PublicBossPanel.goLevel);
  }

  override OnClose(): void {
    PublicBossPanel.goLevel = 0;
  }
}
