import { topOfSigns } from '#common/bars/belowNews.ts';
import { hideNamesUnder } from '#common/bars/covers.ts';
import { menuInset } from '#common/bars/menuInset.ts';
import { toNumbers } from '#common/cells/pairs.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { worldPlates } from '../../queue/armyPlates.ts';
import { boxMeets } from '../../world/map/geometry.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import type { WorldController } from '../WorldController.ts';
import { WorldViewSkin } from './WorldViewSkin.ts';

const { UNIT_WIDTH, UNIT_HEIGHT, WORLD_SCALE } = WorldConfig;

/** How far the coordinates stand aside for the way home. */
const aside = -32;

/** Part of the world's screen: armies on their way, coordinates, the way home, and the map's tools. */
export class WorldHud extends viewOf(WorldViewSkin)<WorldController> {
  /** The middle of the screen: its tile (`x` is the row), and its map position. */
  private readonly centerTile = { x: 0, y: 0 };
  protected readonly centerPoint = { x: 0, y: 0 };
  /** Kept, since the arrow turns in every frame of a drag. */
  private city: { readonly tile: Point; readonly point: Point } | undefined;
  private shownDistance = 0;
  private loading: ServerRequest | undefined;
  /** The middle of the arrow, in map pixels from the corner of the view. */
  private arrowAt: Point = { x: 0, y: 0 };

  protected override childrenCreated(): void {
    const views = App.ViewManager;
    this.cityArrowGroup.on('tap', () => {
      WorldUtils.hideWorldDotUi();
      WorldUtils.getWorldLayer()?.jumpToMyCity();
    });
    this.centerPosImg.on('tap', () => views.open(ViewConst.WorldPosKeyBoard));
    this.searchBtn.on('tap', this.openSearchView, this);
    this.smallMapBtn.on('tap', this.toggleSmallMap, this);
    this.collectionBtn.on('tap', () => views.open(ViewConst.CollectPointMain));
    this.theWorldBtn.on('tap', () => views.open(ViewConst.TheWorld, this.getCenterViewMapPos()));
    this.explainBtn.on('tap', () => views.open(ViewConst.WorldExplainView));
    fingerWaitsAt(this.searchBtn, 'search_enter_btn');
    hideNamesUnder(
      this.armyGrp,
      this.centerPosImg,
      this.cityArrowGroup,
      this.cityArrowLb,
      this.explainBtn,
      this.toolGrp,
    );
  }

  protected openHud(): void {
    this.cityArrowGroup.visible = false;
    this.closeSmallMap();
    this.hideLoadGroup();
    this.fitHud();
    this.updateCity();
    const [from = 0, below = 0] = toNumbers(WorldConfig.getInitValue('showLevel'));
    const level = modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.lv ?? 0;
    this.explainBtn.visible = from <= level && level < below;
  }

  protected fitHud(): void {
    // The view begins below a notch; the map and its menus have their middle in that of the stage.
    this.worldGroup.top = this.shadeGrp.top = this.dotMenuGroup.top = -this.y;
    this.hudGroup.top = menuInset();
    this.armyGrp.top = topOfSigns();
    const { x, y } = toStage(this.cityArrowImg, 0, 0);
    this.arrowAt = { x: x / WORLD_SCALE, y: y / WORLD_SCALE };
  }

  getCenterPos = (): Point => ({ ...this.centerTile });
  getCenterViewMapPos = (): Point => ({ ...this.centerPoint });

  /** Shows that the map is loading, until the latest request has ended, however it does. */
  showLoadGroup(request: ServerRequest): void {
    this.loading = request;
    this.loadGroup.visible = true;
    void request.done().then(() => this.loading === request && this.isShow() && this.hideLoadGroup());
  }

  hideLoadGroup(): void {
    this.loadGroup.visible = false;
  }

  protected showArmies(): void {
    this.armyGrp.show(worldPlates());
  }

  // ---- where the map looks ----

  updateCenterPos(row: number, col: number, x: number, y: number): void {
    const { centerTile: tile, centerPoint: point } = this;
    if (row !== tile.x || col !== tile.y) this.centerPosLb.text = App.tr(3812, row, col);
    tile.x = row;
    tile.y = col;
    point.x = x;
    point.y = y;
    App.ViewManager.getOpenView(ViewConst.WorldSmallMap)?.updateMySmallViewPos(x, y);
  }

  /** While a ring is open, all but its middle is dark, and the plate tells where that is. */
  protected chosen(tile?: Point): void {
    const { x, y } = tile ?? this.centerTile;
    this.shadeGrp.visible = !!tile;
    this.centerPosLb.text = App.tr(3812, x, y);
  }

  /** The own city has been loaded, or has moved. */
  protected updateCity(): void {
    const { model } = this.controller;
    const [tile, point] = [model.getMyCityDotPos(), model.getMyCityMapPos()];
    this.city = tile && point && { tile, point };
  }

  updateCityArrow(view: Rect, row: number, col: number): void {
    const { city, arrowAt } = this;
    const isAway = !!city && !boxMeets(city.point, UNIT_WIDTH, UNIT_HEIGHT, view);
    this.cityArrowGroup.visible = isAway;
    this.centerPosImg.centerX = isAway ? aside : 0;
    if (!isAway) return;
    const distance = Math.ceil(Math.sqrt((city.tile.x - row) ** 2 + (city.tile.y - col) ** 2));
    if (distance !== this.shownDistance) this.cityArrowLb.text = App.tr(3813, distance);
    this.shownDistance = distance;
    const radian = Math.atan2(city.point.y - view.y - arrowAt.y, city.point.x - view.x - arrowAt.x);
    this.cityArrowImg.rotation = App.MathUtils.getAngle(radian);
  }

  // ---- buttons ----

  openSearchView(): void {
    fingerTapped('search_enter_btn');
    this.closeSmallMap();
    App.ViewManager.open(ViewConst.SearchNewView);
  }

  closeSmallMap(): void {
    App.ViewManager.close(ViewConst.WorldSmallMap);
  }

  private toggleSmallMap(): void {
    WorldUtils.hideWorldDotUi();
    if (App.ViewManager.isOpen(ViewConst.WorldSmallMap)) this.closeSmallMap();
    else this.showSmallMapOpen(!!App.ViewManager.open(ViewConst.WorldSmallMap, this.getCenterViewMapPos()));
  }

  /** The other tools stay in their places. The small map calls it, too, when it closes: other screens may have closed it. */
  showSmallMapOpen(isOpen: boolean): void {
    this.smallMapBtn.chosen = isOpen;
    this.collectionBtn.visible = this.theWorldBtn.visible = !isOpen;
  }
}
