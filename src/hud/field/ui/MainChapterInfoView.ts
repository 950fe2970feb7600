/*
 * Shows the stage number and description, and in city mode also the line number with a picture
 * chosen by how many are on that line. OnOpen stores the type before it hands _show to follow,
 * because _show reads the type to decide whether the line group is seen. The texts come from
 * GG.UserFb and GG.CityModel on each run, so the view keeps no copy of them. A tap on either group
 * opens the window in which the stage or the line can be changed.
 */
import { GG } from '../../../core/registry/GG';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { GameScene } from '../../../scene/map/GameScene';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * The group itself takes the tap, not the pictures and labels within it, so one click handler
 * covers its whole area.
 */
const touched = { touchEnabled: true, touchThrough: false, touchChildren: false } as const;

const MainChapterInfoSkin = skin(
  'MainChapterInfoSkin',
  { touchEnabled: false },
  row(
    { gap: 8 },
    group(
      'chapterInfo',
      { width: 232, height: 56, ...touched },
      image({ source: 'ui_zjm_bossdi', ...whole }),
      image({ source: 'ui_zjm_ditu', width: 40, height: 40, left: 10, verticalCenter: 0 }),
      label('lbMap', { look: 'heading', size: 22, left: 58, verticalCenter: 0, wordWrap: false }),
      label('lbSeat', { look: 'number', right: 14, verticalCenter: 0, wordWrap: false }),
      image('imgRed', { source: 'tyzy_red', right: -4, top: -6, visible: false }),
    ),
    group(
      'groupLine',
      { height: 56, ...touched },
      row({ gap: 8, align: 'center', verticalCenter: 0 }, image('imgPoint'), label('labLinerNo', { look: 'outlined' })),
    ),
  ),
);

/** Names the stage, and in the city the line on which the player walks. */
export class MainChapterInfoView extends skinned(BaseView, MainChapterInfoSkin) {
  /** The kinds of screens on which it stands. */
  static readonly FIGHT_TYPE = 1;
  static readonly CITY_TYPE = 2;
  private mType = MainChapterInfoView.FIGHT_TYPE;

  /**
   * Callers that give no type get the fight form, without the line group.
   */
  override OnOpen(type = MainChapterInfoView.FIGHT_TYPE): void {
    this.mType = type;
    this.AddClick(this.groupLine, () => GG.ViewManager.open('ChangeLinerWin'));
    this.AddClick(this.chapterInfo, () => GG.ViewManager.open('NewMapMain'));
    this.registerTag(TagType.FBStageReward, this.imgRed);
    this.follow(this._show);
  }

  private _show(): void {
    // In the fight form the city's data is not read at all, so it need not be there.
    const isCity = this.mType === MainChapterInfoView.CITY_TYPE;
    UIHelper.SetVisible(this.groupLine, isCity);
    if (isCity) this._showLine();
    this.lbMap.text = `第${GG.UserFb.guanqiaID}关`;
    this.lbSeat.text = GG.UserFb.Desc;
  }

  private _showLine(): void {
    const { lines, curLineID } = GG.CityModel;
    const line = lines[curLineID - 1];
    this.labLinerNo.text = `${curLineID}线`;
    if (line) this.imgPoint.source = GameScene.GetPointSource(line.count ?? 0);
  }
}

/**
 * Lets another skin place this view under a field name, as PlayFunView does with enterWorldMap.
 */
export const mainChapterInfoView = part(MainChapterInfoView);
