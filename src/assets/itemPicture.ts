import { GG } from '../core/registry/GG';
import { ResDataPath } from './ResDataPath';

/** Picture of an item, or of the one that stands for a currency; empty for ids that name neither. */
export function itemPicture(id: number): string {
  const icon = GG.GetItem(id)?.icon;
  return icon ? ResDataPath.GetItemFullPath(icon) : '';
}
