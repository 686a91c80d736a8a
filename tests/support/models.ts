import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ModelOf, Modules } from '#framework/Modules.ts';
import { modelOf } from '#framework/modelOf.ts';

/** The model of a module that the test counts on. */
export function loadedModel<Id extends keyof Modules>(module: Id): ModelOf<Id> {
  const model = modelOf(module);
  if (!model) throw new Error(`Module ${module} has no model`);
  return model;
}

/** The lord's record, as the client has it. */
export function lordRecord() {
  const record = loadedModel(ControllerConst.Avatar).getAvatarInfo();
  if (!record) throw new Error('No lord has entered');
  return record;
}
