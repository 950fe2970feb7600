import { ResDataPath } from '../../../assets/ResDataPath';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { circleProgressBar } from '../../../ui/widgets/bars/CircleProgressBar';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';

const circle = { width: 244, height: 244, horizontalCenter: 0, y: 92 } as const;
const book = { width: 140, height: 140 } as const;
const BookFigureSkin = skin(
  'BookFigureSkin',
  { width: 720, height: 400, touchEnabled: false, touchThrough: true },
  image({ source: 'ui_js_zhandi', x: 150, y: 30, width: 420, height: 340 }),
  label('lbName', { look: 'title', horizontalCenter: 0, y: 0, wordWrap: false }),
  generalStarLevel('stars', { horizontalCenter: 0, y: 42 }),
  image({ source: 'ui_quan_jindu', alpha: 0.2, ...circle }),
  circleProgressBar('circle', circle),
  group(
    { ...book, horizontalCenter: 0, y: 144 },
    itemIcon('frame', whole),
    image('imgBook', { left: 12, right: 12, top: 12, bottom: 12 }),
    loopingEffect('effect', book),
  ),
  powerLabel('powerLabel', { horizontalCenter: 0, y: 346 }),
);

/** A book with its name, its stars and its power. A page may show progress around it. */
export class BookFigure extends skinned(Component, BookFigureSkin) {
  show({ name, quality, icon, pic }: BookRow, book: NewDunShuInfo | undefined, power: number): void {
    this.lbName.text = book ? `${name}  强化+${book.stengthenLv}` : name;
    ItemBase.SetColor(this.lbName, quality);
    this.stars.StarLv = book?.refineLv ?? 0;
    this.frame.SetQuality(quality);
    this.imgBook.source = ResDataPath.GetItemFullPath(icon);
    this.effect.show(pic);
    this.powerLabel.text = power;
  }
}

export const bookFigure = part(BookFigure);
