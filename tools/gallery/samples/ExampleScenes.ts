/*
 * Opens the example view on its SPEED tab, after giving the lord's model the one value set here,
 * as the view is opened last.
 */
import { App } from '../../../src/framework/App.ts';
import { ControllerConst } from '../../../src/framework/ids/ControllerConst.ts';
import { PackCategory } from '../../../src/framework/ids/PackCategory.ts';
import { ViewConst } from '../../../src/framework/ids/ViewConst.ts';

export function example(): void {
  App.ControllerManager.getControllerModel(ControllerConst.Avatar).avatarInfo = { gc: 3_080_000 };
  App.ViewManager.open(ViewConst.Example, PackCategory.SPEED);
}
