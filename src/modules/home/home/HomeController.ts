/*
 * Registers the views of the city and the functions by which other modules reach it through the
 * ids in `HomeConst`. It keeps where the player is and passes orders on to the bottom bar and the
 * city's view, which it looks up among the open views at each call. A change of place is stored
 * here and then told through the model, which keeps nothing itself.
 */
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ofLord } from '#framework/ofLord.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { HomeConst } from './HomeConst.ts';
import { HomeModel } from './HomeModel.ts';
import './missed.ts';
import { views } from './views.ts';

/**
 * Adds this controller to the framework's list of modules, so that code which uses that list by id
 * knows its type.
 */
declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Home]: HomeController;
  }
}

/**
 * Undefined while the bar is not open, so its callers have to allow for that.
 */
const bottomBar = () => App.ViewManager.getOpenView(ViewConst.HomeBottom);

/** The city on screen, and where the player is. */
export class HomeController extends BaseController<HomeModel> {
  homeFightState: 'city' | 'world' = 'city';
  @ofLord private accessor onceOpenHomeBaseCB: (() => unknown) | undefined;

  constructor() {
    super();
    this.model = new HomeModel(this);
    App.ViewManager.registerAll(views, this);
    const { ViewManager } = App;
    this.registerFunc(HomeConst.openHomeBaseView, this.openHomeBaseView);
    this.registerFunc(HomeConst.closeHomeBaseView, () => ViewManager.close(ViewConst.HomeBase));
    this.registerFunc(HomeConst.openHomeUIView, () => void ViewManager.open(ViewConst.HomeUi));
    this.registerFunc(HomeConst.closeHomeUIView, () => ViewManager.close(ViewConst.HomeUi));
    this.registerFunc(HomeConst.CUT_RES, this.cutRes);
    this.registerFunc(HomeConst.MOVE_TO_BUILD, this.moveToBuild);
    this.registerFunc(HomeConst.changeCityOrWorld, this.changeCityOrWorld);
    this.registerFunc(HomeConst.setOnceOpenHomeBaseViewCB, (call) => {
      this.onceOpenHomeBaseCB = call;
    });
  }

  /** The first scene of a login is the city. */
  initData(): void {
    this.homeFightState = 'city';
  }

  private openHomeBaseView(): void {
    App.ViewManager.open(ViewConst.HomeBase);
    modelOf(ControllerConst.Avatar)?.popWxhp();
    const call = this.onceOpenHomeBaseCB;
    // Emptied before the call runs: a call that opens the city again is not run twice, and one
    // that leaves a new call for the next opening does not have it wiped.
    this.onceOpenHomeBaseCB = undefined;
    call?.();
    App.ViewManager.openOffers();
  }

  private cutRes(place: 'city' | 'world'): void {
    // Stored before the notice, so that a listener who asks for the place gets the new one.
    this.homeFightState = place;
    this.model.notify();
  }

  /** Moves the map to a building. From the world it only leads home: the city is still loading then. */
  private moveToBuild(building: BuildVo | undefined, clamps?: boolean, top?: number): void {
    bottomBar()?.enterCity();
    // If the city's view is not open, the move is dropped and not made up for later. A move that
    // must wait can be left with `setOnceOpenHomeBaseViewCB`.
    App.ViewManager.getOpenView(ViewConst.HomeBase)?.moveToBuild(building, clamps, top);
  }

  private changeCityOrWorld(target: number): void {
    const bar = bottomBar();
    // Without the bar nothing happens at all, not even `goWorld`, so the screen does not change
    // while the bar stays behind.
    if (!bar) return;
    if (target === 0) {
      bar.enterCity();
      return;
    }
    App.ViewManager.goWorld();
    bar.enterWorld();
  }
}
