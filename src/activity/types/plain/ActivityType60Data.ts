import { ActivityBaseData } from '../../data/ActivityBaseData';
import { number, type Read, record } from '../../data/readers';

const offerRow = record({ rechargeid: number });
type OfferRow = Read<typeof offerRow>;

/** While it runs, offers can be bought; its rows say which. */
export class ActivityType60Data extends ActivityBaseData<OfferRow> {
  protected override readonly readRow = offerRow;
}
