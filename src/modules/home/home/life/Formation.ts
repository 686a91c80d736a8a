import { giveWay } from '#common/bars/covers.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import { CampUtil } from '#modules/build/camp/CampUtil.ts';
import type { Standing } from '../map/Standing.ts';
import { GroundSoldierNum } from './GroundSoldierNum.ts';
import { Recruits } from './Recruits.ts';

const rows = {
  INFANTRY: 'city/rank-infantry',
  SOWAR: 'city/rank-cavalry',
  ARCHER: 'city/rank-archers',
  SCHEMER: 'city/rank-strategists',
} as const;

export type Barracks = keyof typeof rows;
export const barracks = Object.keys(rows) as Barracks[];

const troopsInRow = 5000;
const { step, most, first } = cityPlan.ranks;

export const rowsOf = (troops: number): number => Math.min(Math.ceil(troops / troopsInRow), most);

/** The troops of a barracks on the parade ground: in rows, with their number below. */
export class Formation {
  readonly building: number;
  private readonly rows: Image[] = [];
  private readonly count: GroundSoldierNum;
  private readonly recruits: Recruits;

  constructor(
    private readonly name: Barracks,
    private readonly standing: Standing,
    layer: Group,
  ) {
    this.building = BuildId[name];
    this.count = layer.add(assign(new GroundSoldierNum(), { inLayout: false, anchorX: '50%' } as const));
    this.recruits = new Recruits(name, standing, () => this.update());
  }

  update(): void {
    const troops = CampUtil.getBingNumByBuildId(this.building);
    const wanted = rowsOf(troops);
    for (const row of this.rows.splice(wanted)) this.standing.remove(row);
    while (this.rows.length < wanted) this.rows.push(this.addRow(this.rows.length));
    this.count.visible = troops > 0;
    if (troops === 0) return;
    this.count.setSoldierNum(troops);
    const [x = 0, y = 0] = this.spot(wanted - 1);
    assign(this.count, { x: x - 8, y: y + 12 });
  }

  private spot(row: number): readonly [x: number, y: number] {
    const [[x = 0, y = 0], [across = 0, down = 0]] = [first[this.name], step];
    return [x + across * row, y + down * row];
  }

  private addRow(index: number): Image {
    const [x, y] = this.spot(index);
    const row = assign(new Image(rows[this.name]), { inLayout: false, anchorX: 42, anchorY: 48, x, y });
    return this.standing.add(row, y, x - 42, 84);
  }

  giveWay(covers: readonly Rect[]): void {
    giveWay(this.count, covers);
  }

  /** Sends out so many soldiers who have finished their training. */
  welcome(count: number): void {
    this.recruits.send(count);
  }

  close(): void {
    this.recruits.stop();
  }
}
