import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { mayFight } from '../../../fight/mayFight';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { HurtItem } from '../../../shared/ranks/HurtItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { petShowPanel } from '../../../ui/widgets/small/PetShowPanel';
import { panel } from '../../../ui/widgets/small/panel';

const line = { wordWrap: false } as const;

const WorldBossSkin = pageSkin(
  'WorldBossSkin',
  ...inMiddle(
    40,
    885,
    pageGround('ui_sjsl_bg'),
    label('LastKing', { look: 'outlined', horizontalCenter: 0, y: 20, ...line }),
    group({ x: 360, y: 520, width: 0, height: 0 }, petShowPanel('PetShowPanel')),
    panel(
      { x: 210, y: 560, width: 300, height: 56 },
      label('bossName', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, ...line }),
    ),
    entryButton('Scan', { icon: 'ui_sjsl_baoxiang', label: '奖励预览', x: 612, y: 60 }),
    panel(
      { x: 24, y: 636, width: 672, height: 240 },
      label({ text: '伤害排行', look: 'heading', x: 24, y: 16, ...line }),
      scroller(
        { x: 24, y: 56, width: 260, height: 168 },
        list('HurtList', { itemRenderer: HurtItem, gap: 4, whenEmpty: '暂无排名' }),
      ),
      label({ text: '我的伤害', look: 'note', x: 380, y: 70, ...line }),
      label('MyHurt', { look: 'heading', x: 490, y: 66, ...line }),
      label({ text: '我的排名', look: 'note', x: 380, y: 120, ...line }),
      label('MyRank', { look: 'heading', x: 490, y: 116, ...line }),
    ),
    label('nextTimeLabel', { look: 'outlined', horizontalCenter: 0, y: 892, ...line }),
    button('goBtn', { label: '挑战', horizontalCenter: 0, y: 940, width: 260, height: 76 }),
  ),
);

/** Who the world boss is, and how his last battle went. */
export class WorldBossPanel extends skinned(BaseView, WorldBossSkin) {
  static override NAME = '世界首领';
  static override TITLE = '首领';
  static override ICON = 'ui_sjsl_shouling';

  override OnOpen(): void {
    this.nextTimeLabel.text = GG.Config.GlobalBossConfig?.txt ?? '';
    this.AddClick(this.goBtn, this._challenge);
    this.AddClick(this.Scan, () => {
      const { MyInfo } = GG.BossModel;
      if (MyInfo) GG.ViewManager.open('WorldRewardBg', MyInfo.id);
    });
    GG.BossModel.sendWorldBoss();
    this.follow(this._show);
  }

  private _show(): void {
    const { type = 1, id, rank, damage = 0, champion } = GG.BossModel.MyInfo ?? {};
    if (!id) return;
    const boss = MonsterDataManager.ins().GetMonInfo(GG.Config.GlobalBossCopyConfig?.[type]?.[id]?.bossid ?? 0);
    if (boss) this.PetShowPanel.SetUpdateAvatarId(boss.actionid);
    this.bossName.text = boss?.name ?? '';
    this.MyHurt.text = String(damage);
    this.MyRank.text = rank ? String(rank) : '未上榜';
    this.LastKing.text = `上届伤害最高：${champion?.name ?? ''}`;
    this.HurtList.dataProvider = GG.BossModel.WorldList;
  }

  private _challenge(): void {
    const { MyInfo } = GG.BossModel;
    if (!MyInfo) return;
    if (!mayFight()) GG.UserTips.InfoTip('当前处于副本中，无法挑战');
    else if (!MyInfo.isopen) GG.UserTips.InfoTip('活动暂未开启');
    else if (MyInfo.iskill) GG.UserTips.InfoTip('已击杀');
    else {
      GG.BossModel.sendWorldBossJoin();
      GG.ViewManager.close('WorldBossMain');
    }
  }
}
