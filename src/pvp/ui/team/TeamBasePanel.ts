import { MessageDef } from '../../../core/events/MessageDef';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { commonDialog } from '../../../ui/framework/CommonDialog';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { panel } from '../../../ui/widgets/small/panel';
import type { CrossTeamBaseModel, TeamLevel } from '../../team/CrossTeamBaseModel';
import { teamBaseMemberView } from './TeamBaseMemberView';
import { teamCheckItemList } from './TeamCheckItemList';

const line = { wordWrap: false } as const;

const TeamBaseSkin = skin(
  'TeamBaseSkin',
  {},
  group(
    { width: 712, height: 980, horizontalCenter: 0, verticalCenter: 0 },
    commonDialog('commonDialog', whole),
    teamCheckItemList('teamCheckItemView', { x: 16, y: 72 }),
    panel(
      { x: 16, y: 462, width: 680, height: 160 },
      label('fbName', { look: 'title', x: 24, y: 18, ...line }),
      label('infoLabel', { look: 'note', x: 24, y: 58, width: 632 }),
      label('remainTime', { x: 24, bottom: 20, ...line }),
      button('ProBtn', {
        label: '概率掉落',
        skinName: 'BlueButtonSkin',
        right: 20,
        bottom: 14,
        width: 170,
        height: 56,
      }),
    ),
    group(
      { x: 16, y: 632, width: 680, height: 336 },
      label('noneInfoLabel', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, ...line }),
      teamBaseMemberView('teamBaseMemberView'),
    ),
  ),
);

/** A dungeon for teams: its levels, and the room in which players find each other. Its heirs say which dungeon. */
export abstract class TeamBasePanel extends skinned(BaseEuiView, TeamBaseSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;

  /** The place of the level that is shown. */
  protected m_CurIndex = 0;

  protected abstract get m_Model(): CrossTeamBaseModel;

  /** Hook: the window opens. */
  protected InitInfo(): void {}

  /** Hook: the level to begin with where neither a team nor the player has chosen one. */
  protected GetFirstShowKey(): number | undefined {
    return undefined;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.teamBaseMemberView.mModel = this.m_Model;
    this.teamCheckItemView.onChoose = () => this._turnTo(this.m_Model.index);
  }

  override OnOpen(..._args: unknown[]): void {
    this.commonDialog.OnAdded(this);
    // The frame is nearly as wide as the screen.
    this.commonDialog.closeBtn.right = 0;
    this.observe(MessageDef.UPDATE_TEAM_MYINFO, this._turnToRoom);
    this.InitInfo();
    this.follow(this._show);
  }

  override OnResume(key?: number): void {
    const { m_Model: model } = this;
    const levels = model.GetConfig();
    // What the player chose last is still chosen.
    const chosen = levels[model.index]?.key || model.mSelectKey;
    const wanted = key || model.mTeamInfo.level || chosen || this.GetFirstShowKey();
    const position = levels.findIndex((level) => level.key === wanted);
    this.teamBaseMemberView.DoOpen();
    this._turnTo(Math.max(0, position));
    this.teamCheckItemView.showCheckItemList(model, this.m_CurIndex);
  }

  override OnClose(): void {
    this.teamBaseMemberView.DoClose();
  }

  /** The tutorial's hand points at the buttons: the one that joins or starts, and the one that founds a team. */
  GetGuideTarget(): Record<number, object> {
    const { btnAuto, btnCulture } = this.teamBaseMemberView;
    return { 1: btnAuto, 2: btnCulture };
  }

  protected get level(): TeamLevel | undefined {
    return this.m_Model.GetConfig()[this.m_CurIndex];
  }

  private _turnToRoom(): void {
    const { m_Model: model, m_CurIndex: chosen } = this;
    this._turnTo(model.placeToShow(chosen));
    if (this.m_CurIndex !== chosen) this.teamCheckItemView.showCheckItemList(model, this.m_CurIndex);
  }

  private _turnTo(position: number): void {
    const level = this.m_Model.GetConfig()[position];
    if (!level) return;
    this.m_CurIndex = position;
    this.teamBaseMemberView.UpdateKey(level.key);
    this.follow(this._show);
  }

  private _show(): void {
    const { m_Model: model, level } = this;
    if (!level) return;
    this.fbName.text = level.title;
    const lock = model.IsNotEnter(level.key);
    const isOpen = model.mTeamInfo.HasTeam() || !lock;
    this.teamBaseMemberView.visible = isOpen;
    this.noneInfoLabel.text = isOpen ? '' : lock;
  }
}
