/*
 * Turns a description and its image into a SpriteSheet and hands out the parts by name. The finder
 * given to the constructor decides the path: an object is used directly, while a string means that
 * the description is loaded as JSON first.
 */
import type { Texture } from '../engine/display/texture';
import type { ResourceItem } from '../engine/res/Catalogue';
import { type Processor, type ProcessorHost, releaseSheet } from '../engine/res/processors';
import { SpriteSheet } from '../engine/res/SpriteSheet';
import { loadSheetImage } from '../engine/res/sheetImage';
import type { SheetDescription } from './ConfigProxy';

/** Loads sheets: many pictures in one file, with a description that comes from the archive or lies beside it. */
export class SheetProcessor implements Processor {
  constructor(private readonly _find: (url: string) => SheetDescription | string) {}

  async onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<SpriteSheet | null> {
    const found = this._find(item.url);
    const description = typeof found === 'string' ? ((await host.load(item, 'json')) as SheetDescription) : found;
    const ownName = item.url.slice(item.url.lastIndexOf('/') + 1).replace('.json', '.png');
    // Only a loaded description may name its image; otherwise ui/bag.json leads to bag.png.
    const file = (typeof found === 'string' && description.file) || ownName;
    const { image, texture } = await loadSheetImage(host, item, file);
    // Without an image there is no sheet, and null is the result.
    if (!texture) return null;
    const sheet = new SpriteSheet(texture);
    sheet.image = image;
    for (const [name, frame] of Object.entries(description.frames)) sheet.createTexture(name, frame);
    return sheet;
  }

  onRemoveStart(host: ProcessorHost, item: ResourceItem): void {
    releaseSheet(host, item);
  }

  getData(host: ProcessorHost, item: ResourceItem, _key: string, part: string): Texture | null {
    // Null both when the sheet is not loaded and when it lacks the part.
    return (host.get(item) as SpriteSheet | undefined)?.getTexture(part) ?? null;
  }
}
