import type { ResourceItem } from '../../engine/res/Catalogue';
import type { CompressedItem, Processor, ProcessorHost } from '../../engine/res/processors';
import { type ResourceManager, resources } from '../../engine/res/ResourceManager';
import { openZip } from '../../engine/res/zip';
import { addressOf, fileNameOf } from './names';
import { PackData, PackKind } from './PackData';

/** Stands for the textures of a picture. */
export interface KtxItem extends CompressedItem {
  readonly scale9grid?: string;
  /** Name of the picture. */
  readonly __subKey: string;
  readonly ktxres: true;
  /** The picture's own size, known once its pack was read. */
  ktx_size?: number | false;
}

/** The pack that holds a texture, by the texture's address. */
export const PACK_DATA = new Map<string, ResourceItem>();

/** A texture was read or is not wanted any more. Releases its pack after the last one. */
function releaseMember(host: ProcessorHost, address: string): void {
  const pack = PACK_DATA.get(address);
  const data = pack && (host.get(pack) as PackData | undefined);
  if (data?.DelKey(fileNameOf(address))) host.unload(pack!);
}

export class PackProcessor implements Processor {
  constructor(private readonly _bin: Processor) {}

  async onLoadStart(host: ProcessorHost, pack: ResourceItem): Promise<PackData | null> {
    const bytes = (await this._bin.onLoadStart(host, pack)) as Uint8Array | null;
    return bytes && new PackData(openZip(bytes), pack.subkeys ?? []);
  }

  onRemoveStart(): void {}
}

/** Loads what lies in a pack from there, and everything else with the previous processor. */
class MemberProcessor implements Processor {
  constructor(
    private readonly _before: Processor,
    private readonly _kind: number,
  ) {}

  async onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<unknown> {
    const address = addressOf(item);
    const pack = PACK_DATA.get(address);
    if (!pack) return this._before.onLoadStart(host, item);
    const data = (await host.load(pack)) as PackData | undefined;
    if (!data) throw new Error(`${address}: its pack cannot be loaded`);
    try {
      const ktx = item as KtxItem;
      if (ktx.ktxres && ktx.ktx_size === undefined) ktx.ktx_size = data.Load__kx_cfg();
      const content = data.GetData(fileNameOf(address), this._kind);
      releaseMember(host, address);
      return content;
    } catch (error) {
      console.error(`ktx:${address}\t${(error as Error).message}`);
      return null;
    }
  }

  onRemoveStart(host: ProcessorHost, item: ResourceItem): void {
    if (PACK_DATA.has(addressOf(item))) releaseMember(host, addressOf(item));
    else this._before.onRemoveStart?.(host, item);
  }
}

export class TextProcessor extends MemberProcessor {
  constructor(before: Processor) {
    super(before, PackKind.Text);
  }
}

export class BinProcessor extends MemberProcessor {
  constructor(before: Processor) {
    super(before, PackKind.Bytes);
  }
}

/** Installs the processors that read texts and bytes from packs. */
export function ResetProcessor(manager: ResourceManager = resources): void {
  const bin = manager.getProcessor('bin')!;
  manager.setProcessor('text', new TextProcessor(manager.getProcessor('text')!));
  manager.setProcessor('bin', new BinProcessor(bin));
  manager.setProcessor('pack', new PackProcessor(bin));
  const remove = manager.remove.bind(manager);
  manager.remove = (item) => {
    remove(item);
    releaseMember(manager, addressOf(item));
  };
}
