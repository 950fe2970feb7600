import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GameScene } from '../../../scene/map/GameScene';
import { BaseView } from '../../../ui/framework/BaseView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { tapNearby } from '../nearby';

const RUNNING = 1;

const CityLineSkin = skin(
  'CityLineSkin',
  { touchEnabled: true, touchChildren: false, height: 40 },
  row({ gap: 8, align: 'center' }, image('imgPoint'), label('labLinerNo', { look: 'outlined' })),
);

/** In the city in which players walk: how many do on this line, the boxes that fall there, and whom the player taps. */
export class CityLineView extends skinned(BaseView, CityLineSkin) {
  override OnOpen(): void {
    this.AddClick(this, () => GG.ViewManager.open('ChangeLinerWin'));
    this.observe(MessageDef.CITY_BOX_ACT_UPDATE, this._showBoxes);
    this.observe(MessageDef.CITY_CLICK_ITEMS, tapNearby);
    this.observe(MessageDef.MAIN_MAP_NPC_CLICK, (id) => GG.ViewManager.open('NpcDialogPopWin', id));
    this.observe(MessageDef.MAIN_MAP_PLAYER_CLICK, ({ id }) => {
      GG.ViewManager.open('CityPlayerDetailsPanel', id);
    });
    this.follow(this._showLine);
    this._showBoxes();
  }

  private _showLine(): void {
    const { lines, curLineID } = GG.CityModel;
    UIHelper.SetVisible(this, GG.CityModel.isInMap());
    this.labLinerNo.text = `${curLineID}线`;
    this.imgPoint.source = GameScene.GetPointSource(lines[curLineID - 1]?.count ?? 0);
  }

  private _showBoxes(): void {
    const isRunning = GG.CityModel.isInMap() && GG.CityModel.BoxActState === RUNNING;
    if (isRunning && !GG.ViewManager.isShow('TianJiangBox')) GG.ViewManager.open('TianJiangBox');
  }
}

export const cityLineView = part(CityLineView);
