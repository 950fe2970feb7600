import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { column, grid, row } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import { label } from '../../engine/ui/parts';
import type { CommonDialog } from '../../ui/framework/CommonDialog';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../ui/widgets/UIHelper';

/** What the descriptions of items are made of. */

/** Of a popup's content. */
export const tipWidth = 500;

/** The ground tells the quality. */
export function showQuality(dialog: CommonDialog, quality = 0): void {
  dialog.setImgBg(GG.Config.ItemQualityConf?.[quality]?.QualityBottom ?? 'ui_dialog_bg');
}

/** Materials have none. */
export function showLevel(line: Label, level: number): void {
  UIHelper.SetVisible(line, level > 0);
  line.text = `等级：${level}级`;
}

/** For the picture of what is described already: a tap on it would open the same again. */
export const silent = { touchEnabled: false, touchChildren: false } as const;

/** Picture, amount and level. */
export const itemHead = row(
  { gap: 20, width: tipWidth, align: 'center' },
  itemBaseNotName('icon', silent),
  column({ gap: 8 }, label('lbCount'), label('lbLevel'), label('lbTime', { look: 'note' })),
);

/** The same with the name, where the popup has another title. */
export const namedHead = row(
  { gap: 20, width: tipWidth, align: 'center' },
  itemBaseNotName('icon', silent),
  column({ gap: 6 }, label('lbName', { look: 'heading', width: 380 }), label('lbCount'), label('lbLevel')),
);

export const itemDescription = label('lbDesc', { width: tipWidth, lineSpacing: 6 });

export const descriptionOf = (text = '') => TextFlowMaker.generateTextFlow(text);

/** Where it can be had. */
export const getWays = column(
  'ways',
  { gap: 10, align: 'center' },
  label({ text: '获取途径', look: 'heading' }),
  grid('wayList', { columns: 4, gap: 4 }),
);
