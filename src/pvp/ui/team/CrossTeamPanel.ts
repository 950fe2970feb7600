import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import type { CrossLevel } from '../../team/CrossTeamModel';
import { type CrossTeamItem, crossTeamItem } from './CrossTeamItem';
import { teamBaseMemberView } from './TeamBaseMemberView';

const [faces, columns] = [6, 3];
const line = { wordWrap: false } as const;
const face = (_: unknown, at: number) =>
  crossTeamItem({ name: `G${at}`, x: 196 * (at % columns), y: 192 * Math.floor(at / columns) });

const CrossTeamSkin = pageSkin(
  'CrossTeamSkin',
  ...inMiddle(
    120,
    505,
    pageGround('ui_qxgj_bg'),
    panel(
      { x: 12, y: 8, width: 696, height: 104 },
      label('infoLabel', { x: 24, y: 16, width: 648, lineSpacing: 6 }),
      label('remainTime', { x: 24, bottom: 14, ...line }),
    ),
    group('showGp', { x: 71, y: 124, width: 578, height: 376 }, ...Array.from({ length: faces }, face)),
    button('prevBtn', { skinName: 'LeftButtonSkin', x: 8, y: 276 }),
    button('nextBtn', { skinName: 'RightButtonSkin', right: 8, y: 276 }),
    panel(
      { x: 12, y: 512, width: 696, height: 188 },
      label('label', { look: 'title', x: 24, y: 14, ...line }),
      image('imgCaption', { x: 24, y: 52, width: 160, height: 32 }),
      rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 24, y: 86 }),
      button('ProBtn', { label: '概率掉落', skinName: 'BlueButtonSkin', right: 20, top: 16, width: 170, height: 56 }),
    ),
    teamBaseMemberView('teamBaseMemberView', { x: 20, y: 716 }),
  ),
);

/** Dungeons held by the warlords, which players of all servers fight in teams. */
export class CrossTeamPanel extends skinned(BaseView, CrossTeamSkin) {
  static override NAME = '群雄割据';
  static override TITLE = '群雄';
  static override ICON = 'zz_qxgj';
  static override OPENID = DeblockingType.TYPE_63;
  static override HELP = HelpType.CrossTeam;
  static override TAG = TagType.CrossTeam;

  /** The place of the chosen level. */
  private curIdx = 0;

  private get _level(): CrossLevel | undefined {
    return GG.CrossTeamModel.GetConfig()[this.curIdx];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { autoQuickTIme = 10, autoFightTime = 50 } = GG.Config.CrossTeamConfig ?? {};
    this.teamBaseMemberView.mModel = GG.CrossTeamModel;
    this.teamBaseMemberView.SetTime(autoQuickTIme, autoFightTime);
  }

  override OnOpen(): void {
    this.observe(MessageDef.UPDATE_TEAM_MYINFO, () => this._turnTo(this.curIdx));
    this.observe(MessageDef.CROSSTEAM_CLICK, (slot) => this._choose(this._firstOfPage + slot));
    this.AddClick(this.ProBtn, () => GG.ViewManager.open('ComProbabilityPanel', this._level?.drops));
    this.AddClick(this.prevBtn, () => this._choose(this.curIdx - faces));
    this.AddClick(this.nextBtn, () => this._choose(this.curIdx + faces));
    GG.CrossTeamModel.SendGetInfos();
    for (const show of [this._showTerms, this._showLevels]) this.follow(show);
  }

  /** Begins with the wanted level, that of the player's team, or the highest one that he may enter. */
  override OnResume(key?: number): void {
    const { CrossTeamModel: model, actorModel } = GG;
    const levels = model.GetConfig();
    const highest = levels.findLast((level) => level.key <= actorModel.level)?.key;
    const wanted = key || model.mTeamInfo.level || model.mSelectKey || highest;
    this.teamBaseMemberView.DoOpen();
    this._turnTo(
      Math.max(
        0,
        levels.findIndex((level) => level.key === wanted),
      ),
    );
  }

  override OnClose(): void {
    this.teamBaseMemberView.DoClose();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    const { btnAuto, btnCulture } = this.teamBaseMemberView;
    return { 1: btnAuto, 2: btnCulture };
  }

  private get _firstOfPage(): number {
    return this.curIdx - (this.curIdx % faces);
  }

  private _choose(index: number): void {
    const { CrossTeamModel: model } = GG;
    if (model.canTurnTo(model.GetConfig()[index]!.key)) this._turnTo(index);
  }

  /** A room keeps its level. */
  private _turnTo(index: number): void {
    this.curIdx = GG.CrossTeamModel.placeToShow(index);
    if (this._level) this.teamBaseMemberView.UpdateKey(this._level.key);
    this.follow(this._showLevels);
  }

  private _showTerms(): void {
    const { CrossTeamModel: model } = GG;
    this.infoLabel.textFlow = TextFlowMaker.generateTextFlow(model.GetDesc());
    this.remainTime.textFlow = TextFlowMaker.generateTextFlow(
      `剩余收益次数：|C:0x58bc58:&T:${model.mCount}/${model.sumCount}|`,
    );
    this.teamBaseMemberView.SetDoubleShow(GameServer.serverOpenDay === 1);
  }

  private _showLevels(): void {
    const { CrossTeamModel: model } = GG;
    const levels = model.GetConfig();
    const { curIdx, _firstOfPage: first, _level: level } = this;
    this.prevBtn.visible = curIdx >= faces;
    this.nextBtn.visible = curIdx + faces < levels.length;
    for (const [slot, item] of (this.showGp.children as CrossTeamItem[]).entries()) {
      item.show(levels[first + slot], first + slot === curIdx, slot);
    }
    if (!level) return;
    const isFirst = model.IsFirst(level.key);
    this.label.text = level.title;
    this.imgCaption.source = isFirst ? 'ui_qxgj_tgjl2' : 'ui_qxgj_tgjl';
    this.list.dataProvider = isFirst ? level.firstRewards : level.rewards;
  }
}
