import { assign } from '#engine/assign.ts';
import { Plane } from '#engine/display/Plane.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { isMyLeague, worldModel } from '../../neighbours.ts';
import type { ViewDotMsg } from '../../records/ViewDotMsg.ts';
import { WorldConfig } from '../../WorldConfig.ts';
import type { MapGroups } from '../MapGroups.ts';
import { outlineOf, type Run } from './outlines.ts';
import { Patchwork } from './Patchwork.ts';

interface Pen {
  readonly source: string;
  readonly height: number;
}

/** The pictures are the same all along, so one of them is stretched over a whole run. */
const ownBorder: Pen = { source: 'v1_jg_lmbl_fsfw_blue_png', height: 26 };
const otherBorder: Pen = { source: 'v1_jg_lmbl_fsfw_red_png', height: 26 };
const coverage: Pen = { source: 'v1_img_fushexian_png', height: 6 };

function draw(lines: Patchwork<string>, pen: Pen, { side, x, y, rotation, width }: Run): void {
  lines.lay(`${pen.source} ${side} ${x} ${y} ${width}`, { ...pen, x, y, rotation, width, anchorY: pen.height / 2 });
}

function file(sets: Map<number, Set<number>>, owner: number, tile: number): void {
  sets.set(owner, (sets.get(owner) ?? new Set<number>()).add(tile));
}

/** The borders of the alliances' land, and round each fort of the player's alliance the pulsing outline of what it covers. */
export class DotLeagueLineMgr {
  private readonly borders: Patchwork<string>;
  /** Lines by the forts' start tiles. */
  private readonly fortRadioGroups = new Map<number, Patchwork<string>>();

  constructor(private readonly groups: MapGroups) {
    this.borders = new Patchwork(groups.leagueLine);
  }

  /** Does nothing: all land that the model knows is drawn, so scrolling changes nothing. */
  updateView(): void {
    const [byLeague, byFort] = [new Map<number, Set<number>>(), new Map<number, Set<number>>()];
    for (const [key, { x, y, leagueId, buildId }] of worldModel().getLeagueDotMsgs()) {
      if (!WorldConfig.grid.isTile(x, y)) continue;
      file(byLeague, leagueId, key);
      if (isMyLeague(leagueId)) file(byFort, buildId, key);
    }
    for (const [league, tiles] of byLeague)
      for (const run of outlineOf(tiles)) draw(this.borders, isMyLeague(league) ? ownBorder : otherBorder, run);
    this.borders.dropOthers();

    const gone = new Set(this.fortRadioGroups.keys());
    for (const [building, tiles] of byFort) {
      const fort = worldModel().getLeagueBuildViewDotMsg(building);
      if (!fort) continue;
      gone.delete(fort.getStartDotKey());
      this.createRadioAnim(fort, tiles);
    }
    for (const key of gone) this.delFortRadIoGroup(key);
  }

  /** An object has come, changed or gone: only a building of the player's alliance matters here. */
  updateDot(key: number): void {
    const dot = worldModel().getViewDotMsgByStartDotKey(key);
    if (this.fortRadioGroups.has(key) || (dot?.lbid !== undefined && isMyLeague(dot.lid))) this.updateView();
  }

  release(): void {
    this.borders.dropOthers();
    for (const key of this.fortRadioGroups.keys()) this.delFortRadIoGroup(key);
  }

  private createRadioAnim(fort: ViewDotMsg, tiles: ReadonlySet<number>): void {
    const { x, y } = fort.getMapPos();
    const lines = this.fortRadioGroups.get(fort.getStartDotKey()) ?? new Patchwork<string>(this.pulseAt(x, y));
    this.fortRadioGroups.set(fort.getStartDotKey(), lines);
    for (const run of outlineOf(tiles)) draw(lines, coverage, { ...run, x: run.x - x, y: run.y - y });
    lines.dropOthers();
  }

  private pulseAt(x: number, y: number): Plane {
    const pulse = this.groups.fortRaido.add(assign(new Plane(), { x, y, scale: 0.1 }));
    Tween.get(pulse, { loop: true }).to({ alpha: 1, scale: 0.77 }, 2300).to({ alpha: 0, scale: 1 }, 700);
    return pulse;
  }

  private delFortRadIoGroup(key: number): void {
    const lines = this.fortRadioGroups.get(key);
    if (!lines) return;
    this.fortRadioGroups.delete(key);
    lines.dropOthers();
    Tween.remove(lines.group);
    lines.group.destroy();
  }
}
