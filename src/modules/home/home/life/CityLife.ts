import { Daylight } from '#common/look/Daylight.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import { addStreetLamp } from '../map/lamps.ts';
import { addScenery } from '../map/Scenery.ts';
import type { Standing } from '../map/Standing.ts';
import { Birds } from './Birds.ts';
import { barracks, Formation } from './Formation.ts';
import { Harbour } from './Harbour.ts';
import { Patrols } from './Patrols.ts';
import { Strolls } from './Strolls.ts';

/** Milliseconds between two looks at who stands before whom. */
const orderTime = 200;

interface LifeLayers {
  readonly sunlight: Image;
  readonly floorGroup: Group;
  readonly harbourGroup: Group;
  readonly buildGroup: Group;
  readonly sceneryGroup: Group;
  readonly lampGroup: Group;
  readonly bubbleGroup: Group;
  readonly birdsGroup: Group;
}

/** All that moves in the city without being asked. */
export class CityLife {
  readonly harbour: Harbour;
  readonly patrols: Patrols;
  private readonly standing: Standing;
  private readonly strolls: Strolls;
  private readonly birds: Birds;
  private readonly daylight: Daylight;
  private readonly formations: readonly Formation[];

  constructor(layers: LifeLayers, standing: Standing) {
    const { sunlight, floorGroup, harbourGroup, buildGroup, sceneryGroup, lampGroup, bubbleGroup, birdsGroup } = layers;
    this.standing = standing;
    this.strolls = new Strolls(birdsGroup);
    this.harbour = new Harbour(harbourGroup, bubbleGroup);
    this.patrols = new Patrols(standing, bubbleGroup, this.strolls);
    this.birds = new Birds(birdsGroup, this.strolls);
    const things = [harbourGroup, buildGroup, sceneryGroup, birdsGroup];
    this.daylight = new Daylight({ land: [floorGroup], things, sun: sunlight, night: lampGroup });
    this.formations = barracks.map((name) => new Formation(name, standing, bubbleGroup));
    for (const [x = 0, y = 0] of cityPlan.guards) {
      const guard = assign(new Image('city/guard'), { inLayout: false, anchorX: 22, anchorY: 41, x, y });
      standing.add(guard, y, x - 22, 44);
    }
    void addScenery(sceneryGroup);
    for (const [x = 0, y = 0] of cityPlan.lamps) addStreetLamp(lampGroup, x, y);
  }

  open(): void {
    this.harbour.open();
    this.showGroundSoldiers();
    // First: who follows a soldier takes his steps after him.
    this.strolls.open();
    this.patrols.open();
    this.birds.open();
    this.daylight.open();
    App.TimerManager.doTimer(orderTime, 0, this.standing.order, this.standing);
  }

  close(): void {
    App.TimerManager.remove(this.standing.order, this.standing);
    for (const each of [this.birds, this.patrols, this.daylight, this.strolls, ...this.formations]) each.close();
  }

  /** Shows the soldiers of one barracks, or all. */
  showGroundSoldiers(building?: number): void {
    for (const formation of this.formations) {
      if (building === undefined || formation.building === building) formation.update();
    }
  }

  /** Hides numbers and times of which something lies over the map. */
  giveWay(covers: readonly Rect[]): void {
    for (const each of [this.harbour, ...this.formations]) each.giveWay(covers);
  }

  soldierRun(building: number, count: number): void {
    this.formations.find((formation) => formation.building === building)?.welcome(count);
  }
}
