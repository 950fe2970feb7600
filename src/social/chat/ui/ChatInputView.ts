import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { DownButtonSkin, UpButtonSkin } from '../../../ui/widgets/lists/arrowButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { Chat } from '../Chat';
import { faces } from '../faces';
import { ChatFaceView } from './ChatFaceView';

const ChatSentenceSkin = skin(
  'ChatSentenceSkin',
  { height: 52, touchChildren: false },
  image('bg', { source: 'ui_tyzy_hd', alpha: 0.25, ...whole }),
  label('labelDisplay', { left: 14, right: 14, verticalCenter: 0, wordWrap: false }),
);

/** A sentence to choose. */
export class ChatSentenceItem extends skinned(ItemRenderer<string>, ChatSentenceSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data;
    this.bg.visible = this.itemIndex % 2 === 1;
  }
}

const FaceButtonSkin = skin(
  'FaceButtonSkin',
  { width: 60, height: 60 },
  image('background', { source: 'ui_lt_biaoqing', ...whole }),
).withStates({ down: { background: { alpha: 0.8 } } });

const longestLine = 60;
const height = 66;
/** Distance of the popups above the input. */
const overInput = height + 8;

const ChatInputSkin = skin(
  'ChatInputSkin',
  { height, touchThrough: true },
  button('biaoQingBtn', { skinName: FaceButtonSkin.name, left: 0, verticalCenter: 0 }),
  textInput('input', { left: 66, right: 210, height, prompt: Chat.HINT, maxChars: longestLine }),
  button('Jt', { skinName: UpButtonSkin.name, right: 150, verticalCenter: 0 }),
  button('sendBtn', { label: '发送', right: 0, width: 142, height }),
  panel(
    'TipB',
    { left: 66, right: 0, bottom: overInput, height: 290, visible: false, touchEnabled: true },
    scroller({ left: 10, right: 10, top: 12, bottom: 12 }, list('sentenceList', { itemRenderer: ChatSentenceItem })),
  ),
  group('faceGroup', { width: 484, height: 224, left: 0, bottom: overInput, touchThrough: true }),
);

/** Where the player writes, with faces and with sentences to choose from. */
export class ChatInputView extends skinned(ItemRenderer, ChatInputSkin) {
  private _callback: ((text: string, written: string) => void) | undefined;
  private _addressee: () => number = () => 0;
  private _faces: ChatFaceView | undefined;

  /**
   * Told the text that the player sends, and what of the field that was: he may write on while the host still checks it.
   * If he means somebody else by then, it stays.
   */
  SetCallback(callback: (text: string, written: string) => void, addressee = this._addressee): void {
    this._callback = callback;
    this._addressee = addressee;
  }

  SetText(text: string): void {
    this.input.text = text;
  }

  protected override addEvents(): void {
    const { Shortcut = '' } = GG.Config.ChatConstConfig ?? {};
    this.sentenceList.dataProvider = Shortcut.split('\n').filter(Boolean);
    this.AddClick(this.biaoQingBtn, this._chooseFace);
    this.AddClick(this.Jt, () => this._showSentences(!this.TipB.visible));
    this.AddClick(this.sendBtn, this._send);
    this.AddItemClick(this.sentenceList, ({ item }: ListItemEvent<string>) => {
      this.SetText(item);
      this._showSentences(false);
    });
  }

  private _showSentences(isShown: boolean): void {
    this.TipB.visible = isShown;
    this.Jt.skinName = isShown ? DownButtonSkin.name : UpButtonSkin.name;
  }

  private _chooseFace(): void {
    if (this._faces?.parent) {
      this._faces.close();
      return;
    }
    this._showSentences(false);
    this._faces = new ChatFaceView((face) => this.SetText(`${this.input.text}[${faces[face - 1]}]`));
    this._faces.SetPos(0, 0);
    this.faceGroup.addChild(this._faces);
  }

  /** Some hosts check each text first, and may change it. */
  private _send(): void {
    const { text } = this.input;
    if (!LocationProperty.IsCheckMsgLct()) {
      this._callback?.(text, text);
      return;
    }
    const addressee = this._addressee();
    // A second tap may have sent it meanwhile.
    const isMeant = () => this._addressee() === addressee && this.input.text.startsWith(text);
    LocationProperty.CheckMessageLct(text, (isAccepted, checked, message) => {
      if (isAccepted && isMeant()) this._callback?.(checked, text);
      else if (message && !isAccepted) GG.UserTips.InfoTip(message);
    });
  }
}

export const chatInputView = part(ChatInputView);
