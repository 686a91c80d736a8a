import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ShipConst, shipLeave } from './ShipConst.ts';
import { ShiplProxy } from './ShiplProxy.ts';
import { ShipModel } from './ShipModel.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './guideSwitches.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Ship]: ShipController;
  }
}

const gone = 2;

/** The wharf: merchants and pirates come and go. */
export class ShipController extends BaseController<ShipModel> {
  /** The ship is leaving. */
  shipOut = false;
  /** The city shows how it comes in. */
  palyShipIn = false;
  private readonly proxy = new ShiplProxy(this);

  constructor() {
    super();
    this.model = new ShipModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    // Without its promise: the start does not wait for the ship.
    this.registerFunc(ShipConst.SHIP_LOAD_REQ, () => void proxy.load());
    this.registerFunc(ShipConst.SHIP_GET_WARD_REQ, proxy.unload);
    this.registerFunc(ShipConst.SHIP_ATK_PIRATE_REQ, proxy.attack);
  }

  /** A login begins, and the first scene with it. */
  initData(): void {
    this.shipOut = false;
    this.palyShipIn = false;
  }

  /** The ship's time has run out: it sails, and takes its cargo and its pirates along. */
  leave(): void {
    this.closeWindows();
    this.shipOut = true;
    // Or it would dock again until the server has told of it.
    this.model.st = gone;
    this.model.notify(shipLeave);
  }

  /** Closes the windows of a ship that lies at the wharf. */
  closeWindows(): void {
    const { ViewManager } = App;
    if (ViewManager.getOpenView(ViewConst.RewardDetailView)?.isShip) ViewManager.close(ViewConst.RewardDetailView);
    ViewManager.close(ViewConst.PirateAttack);
    ViewManager.close(ViewConst.PirateView);
  }
}
