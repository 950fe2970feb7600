import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { chatLabel } from '../../chat/ui/ChatLabel';

const headSize = 72;
const padding = { left: 16, right: 16, top: 12, bottom: 12 };
const beside = headSize + 8;

const DetailsChatSkin = skin(
  'DetailsChatSkin',
  { percentWidth: 100, touchThrough: true },
  playerHeadItem('playerAva', { left: 0, top: 0, width: headSize, height: headSize }),
  label('roleNameTxt', { look: 'note', left: beside, top: 0, maxWidth: 340, wordWrap: false }),
  group(
    'bubble',
    { left: beside, top: 30, minHeight: 50, minWidth: 60 },
    image('imgBubble', { source: 'ui_lt_qipao_di', ...whole }),
    chatLabel('contentTxt', { ...padding, maxWidth: 310 }),
  ),
).withStates({
  self: {
    playerAva: { left: undefined, right: 0 },
    roleNameTxt: { left: undefined, right: beside },
    bubble: { left: undefined, right: beside },
    imgBubble: { source: 'ui_lt_qipaoziji_di' },
  },
});

/** Something that one of the two has said. */
export class DetailsChatItem extends skinned(ItemRenderer<Sproto['chat_data']>, DetailsChatSkin) {
  protected override dataChanged(): void {
    const { id, name = '', str = '', sex = 0, avatarid = 0 } = this.data;
    const isOwn = id === GG.actorModel.actorID;
    this.currentState = isOwn ? 'self' : 'other';
    if (isOwn) this.playerAva.SetMyHeadInfo();
    else this.playerAva.SetHeadInfo(sex, avatarid);
    this.roleNameTxt.text = name;
    this.contentTxt.text = str;
  }

  protected override getSkinState(): undefined {
    return undefined;
  }
}
