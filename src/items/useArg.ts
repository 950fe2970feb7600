import type { UseTerms } from '../config/layouts';
import type { RewardEntry } from '../core/helpers/Util';

type Choices = readonly RewardEntry[];

interface Usable {
  readonly useArg?: UseTerms | Choices | undefined;
}

const isList = (useArg: Usable['useArg']): useArg is Choices => Array.isArray(useArg);

/** What using the item asks for. */
export const useTerms = ({ useArg }: Usable): UseTerms => (!useArg || isList(useArg) ? {} : useArg);

/** The things of which the player chooses one. */
export const useChoices = ({ useArg }: Usable): Choices => (isList(useArg) ? useArg : []);
