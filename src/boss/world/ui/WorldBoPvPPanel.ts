import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { pictures } from '../../../engine/ui/theme';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { HelpButtonSkin } from '../../../ui/framework/CommonWindowBg';
import { HelpType } from '../../../ui/framework/HelpType';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';
import { PvPItems } from './PvPItems';
import { WorldTabItemPanel } from './WorldTabItemPanel';

const kinds = ['玩家', '联盟'];
const players = 0;
const column = { verticalCenter: 0, wordWrap: false } as const;

const WorldBoPvPSkin = skin(
  'WorldBoPvPSkin',
  {},
  group('closeBg', { ...whole, touchEnabled: true }, shade(0.65)),
  group(
    { width: 620, height: 760, horizontalCenter: 0, verticalCenter: -20 },
    image({ source: 'ui_dialog_bg', ...whole, touchEnabled: true }),
    group(
      { horizontalCenter: 0, top: -14, width: 360, height: 64 },
      image({ source: 'ui_dialog_title', ...whole }),
      label({ text: '抢夺宝箱', look: 'title', horizontalCenter: 0, ...column }),
    ),
    button('helpBtn', { skinName: HelpButtonSkin.name, left: 20, top: 16 }),
    tabBar('tabBar', { itemRenderer: WorldTabItemPanel, gap: 10, horizontalCenter: 0, top: 66 }),
    group(
      { left: 30, right: 30, top: 138, height: 30 },
      label('Kind', { look: 'note', left: 18, ...column }),
      label({ text: '宝箱', look: 'note', left: 300, ...column }),
    ),
    scroller({ left: 30, right: 30, top: 170, bottom: 112 }, list('PlayerList', { itemRenderer: PvPItems, gap: 4 })),
    group(
      { left: 30, right: 30, bottom: 28, height: 70 },
      image({ source: pictures.rowChosen, ...whole }),
      label('PvPName', { look: 'heading', size: 22, left: 18, maxWidth: 260, ...column }),
      image({ source: 'ui_sjsl_baoxiang', left: 290, width: 48, height: 48, verticalCenter: 0 }),
      label('MyBoxNum', { look: 'heading', left: 344, ...column }),
    ),
    button('PvPCloseBtn', { skinName: 'CloseButtonSkin', right: -14, top: -14 }),
  ),
);

/** After the world boss has fallen: who holds his boxes, and the way to take them. */
export class WorldBoPvPPanel extends skinned(BaseEuiView, WorldBoPvPSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  private _kind = players;

  protected override initUI(): void {
    this.tabBar.dataProvider = kinds;
  }

  override OnOpen(): void {
    this._kind = this.tabBar.selectedIndex = players;
    this.AddClick(this.PvPCloseBtn, this.CloseSelf);
    this.AddClick(this.closeBg, this.CloseSelf);
    this.AddClick(this.helpBtn, () => {
      GG.ViewManager.open('TipView', GG.Config.HelpInfoConfig?.[HelpType.WorldBoss]?.text, '提示');
    });
    this.AddItemClick(this.tabBar, ({ itemIndex }) => {
      this._kind = itemIndex;
      this.follow(this._show);
    });
    this.AddTimer(1000, 0, () => {
      for (const row of this.PlayerList.rows as PvPItems[]) row.showProtection();
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { WorldBoxList, WorldBoxGuildList } = GG.BossModel;
    this.Kind.text = kinds[this._kind] ?? '';
    this.PlayerList.dataProvider = new ArrayCollection<object>([
      ...(this._kind === players ? WorldBoxList : WorldBoxGuildList),
    ]);
    const place = WorldBoxList.findIndex(({ dbid }) => dbid === GG.actorModel.actorID) + 1;
    this.PvPName.text = (place ? `${place}.` : '未上榜.') + GG.actorModel.name;
    this.MyBoxNum.text = `X${GG.BossModel.ownBoxes}`;
  }
}
