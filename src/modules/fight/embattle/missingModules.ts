import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ModuleId } from '#framework/Modules.ts';
import { type AwaitedClasses, awaited } from '#modules/awaited.ts';

/** For the gallery: what the versus screen reads of modules that do not exist yet. */

interface Missing {
  readonly module: ModuleId;
  readonly model: object;
  readonly classes?: Partial<AwaitedClasses>;
}

/** Shows the open screen anew with a made-up module, which goes when the screen does. */
export function showWith({ module, model, classes = {} }: Missing): void {
  const screen = App.ViewManager.getOpenView(ViewConst.Embattle);
  if (!screen || App.ControllerManager.isExists(module)) return;
  App.ControllerManager.register(module as never, Object.assign(new BaseController(), { model }) as never);
  Object.assign(awaited, classes);
  App.ViewManager.open(ViewConst.Embattle, screen.extraData);
  screen.once('removed', () => {
    App.ControllerManager.unregister(module);
    for (const name of Object.keys(classes)) Reflect.deleteProperty(awaited, name);
  });
}

export const boss: Missing = {
  module: ControllerConst.Boss,
  model: { bid: 1, b: 10_000_000, getAtCdLeft: () => 0, getMuCdLeft: () => 0, getCdLeft: () => 0, getRedNum: () => 0 },
};
