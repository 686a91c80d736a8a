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
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import type { WorldController } from '../../main/WorldController.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import { myLeagueId } from '../../world/neighbours.ts';
import { getMapPosByStartDotPos } from '../../world/rules/tiles.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { marks, placeOnLand, tileOnLand } from './land.ts';
import { placeNames } from './placeNames.ts';
import { TheWorldViewSkin } from './TheWorldViewSkin.ts';

/** What can be chosen on the map. `at` is its place in the land's picture. */
interface Sight {
  readonly kind: CityKind | undefined;
  readonly name: string;
  readonly picture: string;
  readonly tile: Point;
  readonly type?: ViewDotType;
  readonly at: Point;
}

/** The capital and the great cities have a picture and a name; all others are dots. */
const pictures: Partial<Record<CityKind, readonly [source: string, size: number]>> = {
  [CityKind.di]: ['v1_img_tianxia_luoyang_png', 74],
  [CityKind.ming]: ['v1_img_tianxia_mingcheng_png', 60],
};
function kindText(kind: CityKind | undefined): string {
  if (kind === CityKind.player) return App.tr(3405);
  return kind === CityKind.alliance ? App.tr(3406) : WorldConfig.getCityKindText(kind ?? 0);
}
/** So near to a town a finger means the town. */
const reach = 32;

const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

const sightAt = (sight: Omit<Sight, 'at'>): Sight => ({
  ...sight,
  at: placeOnLand(getMapPosByStartDotPos(sight.tile.x, sight.tile.y, sight.type)),
});

/** The whole land with its cities, the own city and the alliance's forts. A tap names what lies there and offers the way. */
export class TheWorldView extends viewOf(TheWorldViewSkin)<WorldController> {
  protected override _resGroup = 'release_theworld';
  private cities: Sight[] = [];
  private forts: Sight[] = [];
  private home: Sight | undefined;
  private pins: Image[] = [];
  private chosen: Sight | undefined;

  protected override childrenCreated(): void {
    this.resBtn.on('tap', () => {
      this.resGroup.visible = !this.resGroup.visible;
    });
    this.dotGroup.on('tap', ({ localX: x, localY: y }) => this.tapped({ x, y }));
    this.goBtn.on('tap', this.go, this);
    this.mapScroller.on('scroll', this.showFrame, this).on('resize', this.showFrame, this);
    this.overview.onLook = (place) => this.lookAt(place);
    this.cities = Object.values(WorldConfig.city).flatMap(({ id, kind, name, cityicon: picture }) => {
      const tile = WorldConfig.getCityStartDotPos(id);
      return tile ? [sightAt({ kind, name, picture, tile, type: ViewDotType.systemCity })] : [];
    });
    this.drawCities();
  }

  /** With the map position in the middle of the world's screen. */
  override open(centre: Point): void {
    super.open();
    const at = placeOnLand(centre);
    assign(this.localImg, at);
    this.resGroup.visible = false;
    this.findHome();
    this.lookAt(at);
    const away = (sight: Sight) => distance(sight.at, at);
    const [nearest] = this.sights.toSorted((one, other) => away(one) - away(other));
    if (nearest) this.choose(nearest);
    if (myLeagueId()) void this.applyControllerFunc(ControllerConst.League, LeagueConst.LEAGUE_LOAD_BUILD_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const buildings = modelOf(ControllerConst.League)?.getLeague()?.getLeaguoBuilds();
    if (notice !== ProtoType.LEAGUE_LOAD_BUILD_RES || !buildings) return;
    this.forts = buildings
      .filter((building) => building.getType() === LeagueBuildType.fort)
      .map((fort) => {
        const { name = '', icon: picture = '' } = LeagueConfig.fort[fort.getTid()] ?? {};
        return sightAt({ kind: CityKind.alliance, name, picture, tile: fort.getPoint(), type: ViewDotType.fort });
      });
    this.drawPins();
  }

  // ---- what there is ----

  private get sights(): Sight[] {
    return [...(this.home ? [this.home] : []), ...this.forts, ...this.cities];
  }

  private drawCities(): void {
    const isNamed = ({ kind }: Sight) => kind !== undefined && !!pictures[kind];
    const named = this.cities.filter(isNamed).sort((one, other) => Number(one.kind) - Number(other.kind));
    const dots = this.cities.filter((city) => !isNamed(city));
    for (const { kind, at } of [...dots, ...named]) {
      if (kind === undefined) continue;
      const [source, size] = pictures[kind] ?? [marks[kind].source, kind === CityKind.jun ? 20 : 16];
      const anchorY = pictures[kind] ? '60%' : '50%';
      this.dotGroup.add(
        assign(new Image(source), { ...at, width: size, height: size, anchorX: '50%', anchorY } as const),
      );
      if (pictures[kind]) this.overview.mark(marks[kind].source, at, 12);
    }
    const names = named.map(({ kind, name, at }) => ({
      label: new Label(name, kind === CityKind.di ? 'c lit h gilt' : 'c lit'),
      at,
    }));
    const towns = names.map(({ label, at }) => ({ ...at, width: label.measure().width }));
    const places = placeNames(
      towns,
      dots.map(({ at }) => at),
    );
    for (const [index, { label }] of names.entries()) {
      const place = places[index];
      if (place) this.dotNameGroup.add(assign(label, { ...place, anchorX: '50%', anchorY: '50%' } as const));
      else label.destroy();
    }
  }

  private findHome(): void {
    const tile = this.controller.model.getMyCityDotPos();
    const { n: name = '', plv = 1 } = modelOf(ControllerConst.Avatar)?.getAvatarInfo() ?? {};
    const picture = AvatarConfig.getProsperityByLv(plv)?.cityicon ?? '';
    this.home = tile && sightAt({ kind: CityKind.player, name, picture, tile, type: ViewDotType.playerCity });
    this.drawPins();
  }

  private drawPins(): void {
    for (const pin of this.pins) pin.destroy();
    this.pins = [...this.forts, ...(this.home ? [this.home] : [])].map(({ kind = CityKind.player, at }) =>
      this.dotGroup.add(
        assign(new Image(marks[kind].source), { ...at, width: 30, anchorX: '50%', anchorY: '96%' } as const),
      ),
    );
  }

  // ---- where the map looks ----

  private lookAt({ x, y }: Point): void {
    const { mapScroller: map } = this;
    map.scrollX = Math.max(0, Math.min(map.mostX, x - map.width / 2));
    map.scrollY = Math.max(0, Math.min(map.mostY, y - map.height / 2));
    this.showFrame();
  }

  private showFrame(): void {
    const { scrollX: x, scrollY: y, width, height } = this.mapScroller;
    this.overview.showFrame({ x, y, width, height });
  }

  // ---- what is chosen ----

  /** A second tap on what is chosen leads there. */
  private tapped(finger: Point): void {
    const away = (sight: Sight) => distance(sight.at, finger);
    const [near] = this.sights.filter((sight) => away(sight) < reach).sort((one, other) => away(one) - away(other));
    if (near && near === this.chosen) this.go();
    else if (near) this.choose(near);
    else
      this.choose({ kind: undefined, name: App.tr(3167), picture: 'icon/map', tile: tileOnLand(finger), at: finger });
  }

  private choose(sight: Sight): void {
    const { kind, name, picture, tile, at } = sight;
    this.chosen = sight;
    assign(this.chosenGp, at);
    this.chosenLb.text = this.nameLb.text = name;
    assign(this.chosenPlate, this.plateSpot(sight));
    this.kindLb.text = kindText(kind);
    this.tileLb.text = App.tr(3812, tile.x, tile.y);
    this.placeImg.source = picture;
  }

  /** Below what is chosen, or where else the plate hides no name of a town. A town's own name it may cover. */
  private plateSpot({ kind, at }: Sight): { centerX: number; top: number } {
    const wide = this.chosenLb.measure().width + 28;
    const aside = wide / 2 + 30;
    const below = { centerX: 0, top: 24 };
    const spots = [below, { centerX: aside, top: -17 }, { centerX: -aside, top: -17 }, { centerX: 0, top: -100 }];
    const hidesName = ({ centerX, top }: typeof below) =>
      this.dotNameGroup.children.some(
        ({ x, y, width }) => Math.abs(x - at.x - centerX) < (wide + width) / 2 && Math.abs(y - at.y - top - 17) < 30,
      );
    const isNamed = kind !== undefined && !!pictures[kind];
    return (isNamed ? undefined : spots.find((spot) => !hidesName(spot))) ?? below;
  }

  private go(): void {
    if (!this.chosen) return;
    const { tile, type } = this.chosen;
    jumpToTile(tile.x, tile.y, type);
    App.ViewManager.closeView(this);
  }
}
