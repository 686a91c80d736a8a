import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';

/** Hours between which lamps burn. */
const [sunset, sunrise] = [19, 5];
/** How far the dusk reaches over the edges of the map, which can be pulled away from the screen's. */
const edge = 700;
const lampScale = 1.2;

const isEvening = (): boolean => {
  const hour = new Date(clock.date()).getHours();
  return hour >= sunset || hour < sunrise;
};

/** Sunlight over the city by day; after sunset dusk lies on all that has no light of its own. */
export class Daylight {
  private dusk: Group | undefined;

  constructor(
    private readonly layer: Group,
    private readonly sunlight: Image,
  ) {}

  open(): void {
    this.update();
    App.TimerManager.doTimer(60_000, 0, this.update, this);
  }

  close(): void {
    App.TimerManager.remove(this.update, this);
  }

  private update(): void {
    const evening = isEvening();
    if (evening) this.dusk ??= this.layer.add(makeDusk());
    if (this.dusk) this.dusk.visible = evening;
    this.sunlight.visible = !evening;
  }
}

function makeDusk(): Group {
  const [width = 0, height = 0] = cityPlan.size;
  const dusk = assign(new Group(), { width, height, inLayout: false });
  const box = { x: -edge, y: -edge, width: width + 2 * edge, height: height + 2 * edge };
  dusk.add(assign(new Image('scene/evening'), { inLayout: false, ...box }));
  for (const [x = 0, y = 0] of cityPlan.lamps) {
    const lamp = assign(new Image('city/lamplight'), { inLayout: false, x, y, scale: lampScale, alpha: 0.8 });
    dusk.add(assign(lamp, { anchorX: '50%', anchorY: '50%', glowing: true } as const));
  }
  return dusk;
}
