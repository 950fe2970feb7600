import { ResDataPath } from '../../assets/ResDataPath';
import type { ItemConfig } from '../../config/records';
import { GG } from '../../core/registry/GG';
import { Touch } from '../../engine/input/touch';
import { Component } from '../../engine/ui/Component';
import { column, group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { GeneralKind } from '../../shared/general/GeneralKind';
import { showStarEffect } from '../../shared/general/generalEffects';
import { skinPreview } from '../../shared/growth/SkinPreview';
import { showPlayer } from '../../shared/player/showPlayer';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { CommonSkillPathType, commonSkill } from '../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { systemOf, Unlock } from '../unlocks';

const UnlockPreviewSkin = skin(
  'UnlockPreviewSkin',
  { width: 500, height: 330 },
  image({ source: 'ui_js_zhandi', x: 90, y: 10, width: 320, height: 320, touchEnabled: false }),
  group('stars', { x: 250, y: 180, width: 0, height: 0, touchEnabled: false }),
  skinPreview('figure', { x: 250, y: 270, scaleX: 0.8, scaleY: 0.8 }),
  group('moving', { x: 250, y: 165, width: 0, height: 0 }),
  image('still', { horizontalCenter: 0, verticalCenter: 0 }),
  image('tab', { x: 20, y: 20, height: 44 }),
  column(
    'breach',
    { right: 6, top: 20, gap: 4, align: 'center', touchEnabled: true },
    commonSkill('breachIcon'),
    label('breachName', { look: 'note', width: 110, textAlign: 'center' }),
  ),
);

/** Shows what an item unlocks: a general, a ride, a title and so on. */
export class UnlockPreview extends skinned(Component, UnlockPreviewSkin) {
  private _general: NewGeneralInfo | undefined;
  private _star = 0;
  private _clip: UiClip | undefined;

  constructor() {
    super();
    this.breach.addEventListener(Touch.TAP, () =>
      GG.ViewManager.open('GeneralLimitBreachWin', this._general, false, 0, this._star),
    );
  }

  /** Takes no room for what cannot be shown. */
  show(item: ItemConfig): void {
    const { relationsys: kind, relationid: id, star } = item;
    this.clear();
    UIHelper.SetVisible(this, kind !== Unlock.DivineEffect && Unlock[kind] !== undefined);
    const { generalShow } = this.figure;
    const system = systemOf(kind);
    if (system) this.figure.show(system, id);
    else if (kind === Unlock.General) this._showGeneral(id, star);
    else if (kind === Unlock.Title) this._showTitle(id);
    else if (kind === Unlock.Fashion) showPlayer(generalShow, { fashion: id });
    else if (kind === Unlock.GeneralSkin) generalShow.SetUpdateGeneralSkin(id);
    else if (kind === Unlock.HeadFrame) this.still.source = GG.Config.ChangeAvatarConfig?.[id]?.icon ?? '';
  }

  clear(): void {
    this.figure.clean();
    this._clip?.destory();
    this._clip = undefined;
    this.still.source = this.tab.source = '';
    this.still.scaleX = this.still.scaleY = 1;
    this.breach.visible = false;
    showStarEffect(this.stars, 0);
  }

  private _showGeneral(id: number, star: number): void {
    this._general = GG.GeneralModel.GetGeneralHandbookInfo(id);
    this._star = star;
    this.figure.generalShow.SetUpdateGeneralId(id);
    this.tab.source = GeneralKind.GetGeneralListConfig(id)?.tab ?? '';
    showStarEffect(this.stars, star);
    const breach = GG.GeneralModel.GetModel().GetJieXianBaseConfigById(id);
    this.breach.visible = breach !== undefined;
    if (!breach) return;
    this.breachIcon.setSkillIcon(CommonSkillPathType.SkillIcon, breach.icon ?? '');
    this.breachName.text = breach.name;
  }

  private _showTitle(id: number): void {
    const { dynamic, icon = '', scale = 1 } = GG.Config.TitleConf?.[id] ?? {};
    if (!dynamic) this.still.source = icon && ResDataPath.GetTitleFullPath(icon);
    else {
      this._clip = this.moving.addChild(createClip(false));
      this._clip.loadFile(ResDataPath.GetTitleMCPath(icon));
    }
    for (const shown of [this.still, this.moving]) shown.scaleX = shown.scaleY = scale;
  }
}

export const unlockPreview = part(UnlockPreview);
