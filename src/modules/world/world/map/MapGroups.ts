import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Plane } from '#engine/display/Plane.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldGpId } from '../WorldEnums.ts';

const { UNIT_WIDTH, UNIT_HEIGHT } = WorldConfig;

/** Takes every tap in the diamond's box that no marching figure takes. */
class TappedPlane extends Plane {
  override touchChildren = false;

  override contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < WorldConfig.DIAMOND_WIDTH && y < WorldConfig.DIAMOND_HEIGHT;
  }
}

const layer = (holder: Group): Plane => holder.add(assign(new Plane(), { touchChildren: false }));

const mark = (holder: Group, source: string, anchorX: number, anchorY: number): Image =>
  holder.add(assign(new Image(source), { anchorX, anchorY, visible: false }));

/** All that the map draws into, from the lowest to the highest. Within `diamond` places are map positions. */
export class MapGroups {
  readonly content = assign(new Plane(), { scale: WorldConfig.WORLD_SCALE });
  readonly bg = layer(this.content);
  readonly diamond = this.content.add(assign(new Plane(), { x: WorldConfig.LEFT_MARGIN, y: WorldConfig.TOP_MARGIN }));

  readonly dark = layer(this.diamond);
  readonly side = layer(this.diamond);
  readonly mineBg = layer(this.diamond);
  readonly siteMark = assign(mark(this.mineBg, 'v1_btn_liang_shang2_png', UNIT_WIDTH / 2, UNIT_HEIGHT / 2), {
    scale: 2,
  });
  readonly placeMark = mark(this.mineBg, 'v1_btn_liang_shang_png', UNIT_WIDTH / 2, UNIT_HEIGHT / 2);
  readonly leagueLine = layer(this.diamond);
  readonly fortRaido = layer(this.diamond);
  readonly towerRange = mark(this.diamond, 'v1_jg_jianta_xuanzhong_png', 0, 0);
  readonly decoration = layer(this.diamond);
  /** Its frame lies outside the walls, which may fill all four tiles. */
  readonly myCityBg = assign(mark(this.diamond, 'v1_img_sjcsdk_png', 235, 123), { scale: 1.4 });
  readonly tileMark = mark(this.diamond, 'v1_bg_bai_gezi_png', UNIT_WIDTH / 2, UNIT_HEIGHT / 2);

  readonly unit = this.diamond.add(new TappedPlane());
  readonly jiaoshoujia = layer(this.diamond);
  private readonly lamplight = layer(this.diamond);
  /** What burns by night. Its holder hides it with the objects. */
  readonly lamps = this.lamplight.add(new Plane());
  readonly flag = layer(this.diamond);
  /** Marches change in every frame: drawn apart, they do not have the land and its objects put together anew. */
  readonly lines = this.diamond.add(assign(new Plane(), { touchChildren: false, ownLayer: true }));
  readonly protect = layer(this.diamond);
  private readonly marches = this.diamond.add(assign(new Plane(), { ownLayer: true }));
  readonly figures = this.marches.add(new Plane());
  readonly heads = layer(this.marches);
  /** Names stay readable where armies pass. */
  readonly dotUp = layer(this.diamond);
  readonly arrow = layer(this.diamond);
  readonly top = layer(this.diamond);
  readonly dotArrow = mark(this.diamond, 'v1_img_xuanzhong_png', 30.5, 52);
  /** What the tutorial points at. */
  readonly guideTarget = this.diamond.add(
    assign(new Group(), { width: 180, height: 153, anchorX: '50%', anchorY: '50%' } as const),
  );

  /** Names, flags, borders and marches are as bright by night as by day. */
  readonly lit = {
    land: [this.bg, this.dark, this.side, this.decoration],
    things: [this.unit, this.jiaoshoujia],
    night: this.lamps,
    moon: 0x7682ae,
  } as const;

  private readonly byId = new Map(
    Object.entries(WorldGpId).map(([name, id]) => [id, this[name as keyof typeof WorldGpId]]),
  );

  getGrp(id: WorldGpId): Plane {
    return this.byId.get(id) ?? this.unit;
  }

  /** Without them only the land shows. */
  setAllWorldDotVisible(visible: boolean): void {
    const { unit, jiaoshoujia, lamplight, flag, leagueLine, fortRaido, dotUp, protect, lines, figures, heads } = this;
    const groups = [unit, jiaoshoujia, lamplight, flag, leagueLine, fortRaido, dotUp, protect, lines, figures, heads];
    for (const group of [...groups, this.arrow]) group.visible = visible;
  }
}
