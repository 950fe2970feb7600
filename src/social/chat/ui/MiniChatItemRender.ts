/*
 * Renders a chat line as a flag for its type and a label made of text runs. New data goes through
 * dataChanged, which builds the runs in one of three ways: markup alone, name and escaped markup,
 * or name and plain text. A tap on a linked run comes back as LabelEvent.LINK and is passed to
 * followLink with the line that the row holds at that moment.
 */
import { GG } from '../../../core/registry/GG';
import { withinLine } from '../../../core/text/plainSpans';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { TextRun } from '../../../engine/text/run';
import { LabelEvent } from '../../../engine/ui/Label';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ChatType } from '../../constants/ChatType';
import type { ChatDataBase } from '../ChatDataBase';
import { ChatInfoData } from '../ChatInfoData';
import { flagOf } from '../flags';
import { followLink } from '../links';
import { chatLabel } from './ChatLabel';

const letterSize = 20;
const nameColor = 0x83dafe;

const MiniChatItemSkin = skin(
  'MiniChatItemSkin',
  { percentWidth: 100, minHeight: 28, touchThrough: true },
  image('flagImg', { width: 44, height: 24, left: 0, top: 2 }),
  chatLabel('roleNameTxt', { left: 52, right: 0, top: 0, bottom: 2, look: 'number', faceSize: 28, lineSpacing: 3 }),
);

/** Others can be told apart from the player by the link that their name is. */
function nameOf({ id, name, isOwn }: ChatInfoData): TextRun[] {
  if (!name) return [];
  const href = isOwn ? undefined : `event:${id}`;
  return [{ text: `[${name}]`, style: { color: nameColor, underline: true, href } }];
}

/** One line of the chat on the main screen. */
export class MiniChatItemRender extends skinned(ItemRenderer<ChatDataBase>, MiniChatItemSkin) {
  protected override addEvents(): void {
    this.AddEvent(LabelEvent.LINK, ({ data }) => followLink(data as string, this.data), this, this.roleNameTxt);
  }

  protected override dataChanged(): void {
    const { data: line, roleNameTxt: label } = this;
    if (line.type === undefined) return;
    this.flagImg.source = flagOf(line.type);
    const link = GG.Chat.analyzeCn(line);
    // The link is markup too, so it is joined to the text before both are parsed and fitted to the
    // line.
    const textOf = (markup: string) => withinLine(TextFlowMaker.generateTextFlow(markup + link), letterSize);
    if (!(line instanceof ChatInfoData) || line.IsTipType()) label.textFlow = textOf(line.str);
    else if (link || line.type === ChatType.NormalPublic) {
      // Typed '<' is escaped so that it cannot start a tag, while the codes between bars still
      // work: '<i>|C:1&T:红|' reads '<i>红'.
      label.textFlow = [...nameOf(line), ...textOf(line.str.replaceAll('<', '&lt;'))];
    } else label.SetText(nameOf(line), line.str);
  }
}
