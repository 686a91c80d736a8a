import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import { myLeagueId } from '../../world/neighbours.ts';
import { getMapPosByStartDotPos } from '../../world/rules/tiles.ts';
import type { CityRow } from '../../world/tables/rows.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { MapScale } from './MapScale.ts';
import { diamond, markers, TheWorldViewSkin } from './TheWorldViewSkin.ts';

/** How far above its city a name stands, in steps of 11. */
const nameLifts: Partial<Record<CityKind, number>> = {
  [CityKind.di]: 4.2,
  [CityKind.ming]: 3.9,
  [CityKind.jun]: 3.6,
  [CityKind.xian]: 3.2,
};

const scale = new MapScale(diamond);

/** The name over a system city. */
class TheWorldDotName extends Label {
  constructor(name: string, colour: number) {
    super(name, 'c lit s');
    this.colour = colour;
    this.anchorX = '50%';
    this.anchorY = '50%';
  }
}

/** The whole land with its system cities, the own city and the alliance's forts. A tap leads the map there. */
export class TheWorldView extends viewOf(TheWorldViewSkin)<WorldController> {
  protected override _resGroup = 'release_theworld';
  private forts: Image[] = [];

  protected override childrenCreated(): void {
    this.resBtn.on('tap', () => {
      this.resGroup.visible = !this.resGroup.visible;
    });
    this.dotGroup.on('tap', ({ target, localX, localY }) => {
      if (target === this.dotGroup) this.jump(scale.tileAt(localX, localY));
    });
    for (const city of Object.values(WorldConfig.city)) this.addCity(city);
    const home = this.controller.model.getMyCityDotPos();
    if (home) this.addMarker(CityKind.player, home, ViewDotType.playerCity);
  }

  /** With the map position in the middle of the world's screen. */
  override open(centre: Point): void {
    super.open();
    const { mapScroller: map } = this;
    const { x, y } = scale.put(this.localImg, centre);
    this.resGroup.visible = false;
    map.scrollX = Math.max(0, Math.min(map.mostX, x + diamond.x - map.width / 2));
    map.scrollY = Math.max(0, Math.min(map.mostY, y + diamond.y - map.height / 2));
    if (myLeagueId()) void this.applyControllerFunc(ControllerConst.League, LeagueConst.LEAGUE_LOAD_BUILD_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const buildings = modelOf(ControllerConst.League)?.getLeague()?.getLeaguoBuilds();
    if (notice !== ProtoType.LEAGUE_LOAD_BUILD_RES || !buildings) return;
    for (const fort of this.forts) fort.destroy();
    this.forts = buildings
      .filter((building) => building.getType() === LeagueBuildType.fort)
      .map((fort) => this.addMarker(CityKind.alliance, fort.getPoint(), ViewDotType.fort));
  }

  private addCity({ id, kind, name }: CityRow): void {
    const [start, lift] = [WorldConfig.getCityStartDotPos(id), nameLifts[kind]];
    if (!start || !lift) return;
    this.addMarker(kind, start, ViewDotType.systemCity);
    // Asking the marker where it stands would arrange the screen anew for each city.
    const { x, y } = scale.placeOf(getMapPosByStartDotPos(start.x, start.y, ViewDotType.systemCity));
    const tag = this.dotNameGroup.add(new TheWorldDotName(name, WorldConfig.THE_WORLD_NAME_COLOR[kind]));
    assign(tag, { x, y: y - 11 * lift });
  }

  private addMarker(kind: CityKind, start: Point, type: ViewDotType): Image {
    const marker = assign(new Image(markers[kind]), { anchorX: '50%', anchorY: '50%' } as const);
    marker.on('tap', () => this.jump(start, type));
    return scale.put(this.dotGroup.add(marker), getMapPosByStartDotPos(start.x, start.y, type));
  }

  private jump({ x, y }: Point, type?: ViewDotType): void {
    jumpToTile(x, y, type);
    App.ViewManager.closeView(this);
  }
}
