import type { AnyClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController, type ModuleFunction } from '#framework/BaseController.ts';
import type { ModelOf, ModuleId } from '#framework/Modules.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { BaseUiView } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';

/** Some of a model's members. Their names are checked; their values need only as much as the test reads. */
type Members<Model> = 0 extends 1 & Model ? object : { readonly [Name in keyof Model]?: unknown };

/** In the place of a whole module, for tests of one piece alone: members of its model, and functions by their ids. */
export function standIn<Id extends ModuleId>(
  module: Id,
  model: Members<ModelOf<Id>>,
  functions: Readonly<Record<number, ModuleFunction>> = {},
): BaseController {
  const controller = new BaseController();
  controller.model = model;
  for (const [id, handler] of Object.entries(functions)) controller.registerFunc(Number(id), handler);
  return standInController(module, controller);
}

/** The same for one step only: afterwards the module is what it was, and no timer meets the stand-in. */
export function whileStandingIn<Id extends ModuleId>(module: Id, model: Members<ModelOf<Id>>, step: () => void): void {
  const real = controllerOf(module);
  standIn(module, model);
  step();
  if (real) standInController(module, real);
  else App.ControllerManager.unregister(module);
}

/** The same with a controller of the test's own. */
export function standInController<Controller extends BaseController>(
  module: ModuleId,
  controller: Controller,
): Controller {
  App.ControllerManager.unregister(module);
  App.ControllerManager.register(module as never, controller as never);
  return controller;
}

/** In the place of a screen: an empty one, or one of the test's own. */
export function standInView(
  id: ViewId,
  view: Readonly<Record<string, AnyClass>> = { BaseUiView },
  layer = LayerManager.UI_Popup,
): void {
  App.ViewManager.register(id as never, view as never, new BaseController(), layer);
}
