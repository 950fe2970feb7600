/*
 * Keeps two lookups from message ids to names, one for each direction, and derives from a name the
 * record type that codes a body, by adding _request or _response.
 */
import { C2sProtocol } from './ids/c2s';
import { S2cProtocol } from './ids/s2c';
import { layoutOf } from './schema';

/** Finds the record types of a message by its id. Undefined for a body that has no layout. */
export class ProtocolFunctionDictionary {
  private readonly _names: ReadonlyMap<number, string>;

  constructor(ids: Readonly<Record<string, number>>) {
    this._names = new Map(Object.entries(ids).map(([name, id]) => [id, name]));
  }

  /**
   * The fallback gives an unknown id a kind of its own in kindOf, such as "message 7".
   */
  nameOf(id: number): string {
    return this._names.get(id) ?? `message ${id}`;
  }

  GetRequestType(id: number): string | undefined {
    return this._find(id, '_request');
  }

  GetResponseType(id: number): string | undefined {
    return this._find(id, '_response');
  }

  private _find(id: number, ending: string): string | undefined {
    // A message cs_x gives cs_x_request. An unknown id gives undefined_request, so the answer is
    // undefined as long as no record has that name.
    const type = this._names.get(id) + ending;
    return layoutOf(type) && type;
  }
}

export const c2sMessages = new ProtocolFunctionDictionary(C2sProtocol);
export const s2cMessages = new ProtocolFunctionDictionary(S2cProtocol);
