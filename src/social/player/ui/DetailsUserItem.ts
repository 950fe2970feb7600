import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type Conversation, partnerOf } from '../DetailsData';

const headSize = 84;

const ChatUeseItem = skin(
  'ChatUeseItem',
  { width: 150, height: 150 },
  image('background', { source: pictures.row, ...whole }),
  actorHeadIcon('head', { x: 33, y: 14, width: headSize, height: headSize }),
  label('nameTxt', { look: 'note', horizontalCenter: 0, bottom: 14, maxWidth: 146, wordWrap: false }),
  image('redPointImg', { source: 'tyzy_red', x: 8, y: 6, visible: false }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -2, top: -2, width: 52, height: 52 }),
).withStates({ selected: { background: { source: pictures.rowChosen } } });

/** Whom the player talks with: whether he is online and has said something new. */
export class DetailsUserItem extends skinned(ItemRenderer<Conversation>, ChatUeseItem) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.head.initSize(headSize, headSize, true);
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.BEGIN, this._read, this, this);
    this.AddClick(this.closeBtn, () => GG.PlayerInfoModel.detailsData.remove(this.data.session));
  }

  override get selected(): boolean {
    return super.selected;
  }
  override set selected(value: boolean) {
    super.selected = value;
    if (value && this.data) this._read();
  }

  protected override dataChanged(): void {
    const { info, session, newMsg } = this.data;
    const { job = 0, sex = 0, name = '' } = info;
    this.head.source = ResDataPath.GetPetHeadImgPath(ResDataPath.GetHeadImgName(job, sex));
    this.nameTxt.text = name;
    UIHelper.SetGrayFilter(this.head, GG.PlayerInfoModel.detailsData.isOnline(partnerOf(session)) === false);
    if (this.selected) this._read();
    else this.redPointImg.visible = newMsg;
  }

  private _read(): void {
    this.data.newMsg = false;
    this.redPointImg.visible = false;
  }
}
