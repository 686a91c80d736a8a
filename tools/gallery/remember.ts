import { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ModuleId } from '#framework/Modules.ts';

/** Puts an object's contents back, and says whether anything in it had changed. */
type Restore = () => boolean;

const isLeftAlone = (value: object): boolean =>
  [Part, BaseController, BaseModel, BaseProxy, Promise, Date].some((each) => value instanceof each);

function keepMap(map: Map<unknown, unknown>): Restore {
  const entries = [...map];
  return () => {
    if (map.size === entries.length && entries.every(([key, value]) => map.get(key) === value)) return false;
    map.clear();
    for (const [key, value] of entries) map.set(key, value);
    return true;
  };
}

function keepSet(set: Set<unknown>): Restore {
  const entries = [...set];
  return () => {
    if (set.size === entries.length && entries.every((entry) => set.has(entry))) return false;
    set.clear();
    for (const entry of entries) set.add(entry);
    return true;
  };
}

/** The fields of an object that can be written. */
const fieldsOf = (object: object): [key: string, value: unknown][] =>
  Object.entries(Object.getOwnPropertyDescriptors(object))
    .filter(([key, { writable }]) => writable && key !== 'length')
    .map(([key, { value }]) => [key, value]);

function keepFields(object: Record<string, unknown>): Restore {
  const fields = fieldsOf(object);
  const known = new Set(Object.keys(object));
  const length = Array.isArray(object) ? object.length : undefined;
  return () => {
    const added = Object.keys(object).filter((key) => !known.has(key));
    const changed = fields.filter(([key, value]) => object[key] !== value || !(key in object));
    for (const key of added) delete object[key];
    for (const [key, value] of changed) object[key] = value;
    if (length !== undefined) Object.assign(object, { length });
    return added.length + changed.length > 0;
  };
}

/** The model's own data and all that hangs on it. What two models share belongs to the first. */
function keep(model: BaseModel, seen: Set<object>): Restore {
  const kept: Restore[] = [];
  const found: object[] = [model];
  const add = (value: unknown) => {
    if (typeof value === 'object' && value && !isLeftAlone(value)) found.push(value);
  };
  for (let object = found.pop(); object; object = found.pop()) {
    if (seen.has(object) || Object.isFrozen(object)) continue;
    seen.add(object);
    if (object instanceof Map) {
      kept.push(keepMap(object));
      for (const [key, value] of object) [key, value].forEach(add);
    } else if (object instanceof Set) {
      kept.push(keepSet(object));
      object.forEach(add);
    } else {
      kept.push(keepFields(object as Record<string, unknown>));
      for (const [, value] of fieldsOf(object)) add(value);
    }
  }
  return () => kept.map((restore) => restore()).includes(true);
}

/**
 * Remembers the data of all models. The returned function puts it back and tells the views that are open: what a picture has
 * made up for itself must not show in the next one.
 */
export function remember(): () => void {
  const seen = new Set<object>();
  const models = Object.values(ControllerConst)
    .map((id) => App.ControllerManager.getControllerModel(id as ModuleId) as BaseModel | undefined)
    .filter((model) => model !== undefined)
    .map((model) => ({ model, restore: keep(model, seen) }));
  return () => {
    for (const { model } of models.filter(({ restore }) => restore())) model.notify();
  };
}
