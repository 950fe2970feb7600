import { ResDataPath } from '../../../assets/ResDataPath';
import type { StoryRow } from '../../../battle/tables';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';

const StoryDialogLeftSkin = skin(
  'StoryDialogLeftSkin',
  { touchEnabled: true, touchThrough: false },
  shade(0.35, true),
  group(
    { left: 12, right: 12, bottom: 124, height: 190 },
    image({ source: 'ui_dialog_bg', ...whole }),
    image('imgHead', { left: 24, verticalCenter: 0, width: 152, height: 152 }),
    label('txtName', { look: 'heading', left: 200, top: 30, wordWrap: false }),
    label('txtContent', { look: 'body', left: 200, right: 32, top: 72, lineSpacing: 8 }),
    label({ text: '点击任意处继续', look: 'note', right: 28, bottom: 18 }),
  ),
);

const headOf = ({ generalId = 0, monsterId = 0 }: StoryRow): string => {
  if (generalId) return GG.Config.petBiographyConfig[generalId]?.icon ?? '';
  if (monsterId) return GG.Config.MonstersConfig.Get(monsterId)?.head ?? '';
  return GG.Config.playerBiographyConfig[GG.actorModel.sex]?.icon ?? '';
};

/** People talk, line by line. Whoever opened the window is told once when it has closed, however that came. */
export class StoryDialogBaseView extends skinned(BaseEuiView, StoryDialogLeftSkin) {
  static override LAYER_LEVEL = LayerManager.UI_FullScreen_Popup;
  private configId = 0;
  private cbFunc: (() => void) | undefined;

  /** Without a story the window stays closed, and whoever asked for it goes on by himself. */
  static openCheck(storyId: number): boolean {
    return GG.Config.StoryDescConfig[storyId] !== undefined;
  }

  override OnOpen(storyId: number, callback?: () => void): void {
    this.cbFunc = callback;
    this.configId = storyId;
    this.AddClick(this, this._next);
    this._show();
  }

  override OnClose(): void {
    const callback = this.cbFunc;
    this.cbFunc = undefined;
    callback?.();
  }

  private _next(): void {
    const next = GG.Config.StoryDescConfig[this.configId]?.nextId ?? 0;
    if (GG.Config.StoryDescConfig[next]) {
      this.configId = next;
      this._show();
    } else this.CloseSelf();
  }

  private _show(): void {
    const row = GG.Config.StoryDescConfig[this.configId];
    if (!row) return;
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(headOf(row));
    this.txtName.text = row.name ?? GG.actorModel.name;
    this.txtContent.text = row.content;
  }
}
