import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';

/** The first chapter that is not passed; Infinity after the last one. */
export function openChapter(): number {
  const chapters = rowsOf(GG.Config.tfmjShowConfig);
  return chapters.find(({ chapterid }) => !GG.TaoFaMJModel.IsCurCharterPass(chapterid))?.chapterid ?? Infinity;
}
