import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { standIn } from './standIn.ts';

/** Makes the client believe that the player is in the alliance of that id, until the given function is called. */
export function joinAlliance(id: number): () => void {
  const league = { id, getLeaguoBuilds: () => [] };
  const real = modelOf(ControllerConst.League);
  if (real) {
    const { getLeague } = real;
    Object.assign(real, { getLeague: () => league });
    return () => Object.assign(real, { getLeague });
  }
  // The city's bars ask the alliance many things; it has nothing to tell.
  const getters = (model: object, name: string | symbol) =>
    Reflect.get(model, name) ?? (/^(get|is|has|can)/.test(String(name)) ? () => undefined : undefined);
  const model = Object.assign(new BaseModel(), { getLeague: () => league });
  standIn(ControllerConst.League, new Proxy(model, { get: getters }));
  return () => App.ControllerManager.unregister(ControllerConst.League);
}
