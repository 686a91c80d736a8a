import { worldModel } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { MapLook } from '../tables/rows.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { DotOfRow } from './DotOfRow.ts';

type Row = MapLook & { readonly level: number };

/** How a kind of foe looks. Heights count from his middle. */
interface Foe {
  readonly rows: (id: number) => Row | undefined;
  /** How far below it stands the badge with his level, or else the plate with his name; the row adds its own. */
  readonly badge?: number;
  readonly name?: number;
  /** How far above it stand the swords of a battle, and the bar of his troops. */
  readonly swords?: number;
  readonly bar?: number;
  /** The flag of his camp, from his badge or plate. */
  readonly flag?: readonly [right: number, down: number];
}

/** For `badge` and `name`, by the tiles along his side. */
export const { getDotLvOffsetY: levelAt, getDotNameOffsetY: nameAt } = WorldUtils;

/** For `bar`: all bosses are drawn so tall that a lower one would cover their faces. */
export const aboveBoss = 160;

/** The base of the sprites of a kind of foe. */
export const foe = ({ rows, badge, name = 0, swords = 50, bar, flag }: Foe) =>
  class extends DotOfRow<Row> {
    rowOf(dot: ViewDotMsg): Row | undefined {
      return rows(dot.getTid());
    }

    drawPieces(dot: ViewDotMsg, { level, uiy }: Row, x: number, y: number): void {
      const plate = y + (badge ?? name) + uiy;
      if (badge) this.setDotLvData(level, x, plate);
      else this.setDotNameData(dot, x, plate);
      if (flag) this.setQiZhi(dot, x + flag[0], plate + flag[1]);
      if (bar) this.setNanmanHp(dot.trp ?? 0, dot.ztrp ?? 0, x - 60, y - bar);
      if (dot.isWar) this.playHeadFightAnim(x, y - swords);
      else this.stopHeadFightAnim();
    }
  };

export class DotRebel extends foe({ rows: WorldConfig.getRebel, name: levelAt(1) }) {
  /** Hides rebels while they are hit: the effect stands in for them. */
  override updateView(): void {
    super.updateView();
    const isHit = worldModel().getIsRebelAnimHide(this.dotKey);
    this.showImg(!isHit);
    if (isHit) this.hideDotUp();
    else this.showDotUp();
  }
}

export class DotRebelBoss extends foe({ rows: WorldConfig.getHead, name: levelAt(2) }) {}
export class DotCamp extends foe({ rows: WorldConfig.getCamp, name: nameAt(1) }) {}
