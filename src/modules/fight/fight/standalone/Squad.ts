import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { FightDir, FightInfluence } from '../FightConst.ts';
import { RptUnit } from '../report/RptUnit.ts';
import { FightHeroBase } from './FightHeroBase.ts';

interface Recruit {
  readonly hid: number;
  readonly kind: number;
  /** Whose hero it is, if that is told. */
  readonly owner?: string;
}

interface SquadPlan {
  /** Where the march begins and ends. */
  readonly from: Point;
  readonly to: Point;
  /** What the back row shoots at. */
  readonly target: Point;
  readonly facing?: FightDir;
  /** What a shot plays as it leaves. */
  readonly launch: 'bf_1' | 'bf_2';
}

/** Where each hero stands among the others: three in front, three behind them. */
export const squadPlaces: readonly Point[] = [
  { x: -62, y: -14 },
  { x: 22, y: 50 },
  { x: 106, y: 114 },
  { x: -192, y: 58 },
  { x: -108, y: 122 },
  { x: -28, y: 188 },
];
const inRow = 3;
const [arrow, fire] = ['plix_jianshen_tw_01', 'plix_huoqiu_tw_002_1'];
/** Troops of each figure. Nobody sees the number. */
const troops = 1583;

export const standaloneUnit = (hid: number, npc: 0 | 1): RptUnit => new RptUnit({ npc, hid, trp: troops, pos: 1 });

/** Up to six heroes with their soldiers, who march in together and strike one enemy. */
export class Squad {
  readonly figures: FightHeroBase[] = [];
  private recruits: readonly Recruit[] = [];
  private readonly shots = new Map<number, SkeletonEx>();

  constructor(
    private readonly group: Group,
    private readonly field: Group,
    private readonly plan: SquadPlan,
  ) {}

  /** Recruits march in, where others may have stood before. What follows the march is joined to its tween. */
  enter(recruits: readonly Recruit[], time: number): Tween {
    this.recruits = recruits.slice(0, squadPlaces.length);
    for (const [at, recruit] of this.recruits.entries()) this.dress(at, recruit);
    for (const figure of this.figures.splice(this.recruits.length)) figure.release();
    const { from, to } = this.plan;
    Tween.remove(this.group);
    assign(this.group, { ...from, alpha: 1 });
    return Tween.get(this.group)
      .to({ ...to }, time)
      .call(() => {
        for (const [at, figure] of this.figures.entries()) {
          figure.doStand();
          const { owner } = this.recruits[at] ?? {};
          if (owner) figure.setName(owner);
        }
      });
  }

  private dress(at: number, { hid, kind }: Recruit): void {
    const known = this.figures[at];
    const figure = known ?? new FightHeroBase();
    if (known) known.clearMc();
    figure.initData({ rptUnit: standaloneUnit(hid, 0), influence: FightInfluence.LD });
    if (known) known.updateSoldier({ kind });
    else {
      this.figures[at] = figure;
      figure.setFightDir(this.plan.facing ?? FightDir.T);
      figure.setView(this.group);
      figure.setPos(squadPlaces[at]?.x ?? 0, squadPlaces[at]?.y ?? 0);
      figure.createSoldier(kind);
    }
    // Names of those who come in from the edge would be cut there.
    figure.clearName();
    figure.doMoveAnim();
  }

  /** All strike, and those of the back row shoot. `struck` is called when the first of them has. */
  strike(struck?: () => unknown): void {
    for (const [at, figure] of this.figures.entries()) {
      figure.doAtkB(at === 0 ? struck : undefined);
      if (at >= inRow) this.shoot(at);
    }
  }

  private shoot(at: number): void {
    const { to, target, launch } = this.plan;
    const known = this.shots.get(at);
    const shot = known ?? assign(new SkeletonEx(this.field), { touchEnabled: false });
    this.shots.set(at, shot);
    const place = squadPlaces[at] ?? { x: 0, y: 0 };
    const start = { x: to.x + place.x, y: to.y + place.y };
    Tween.remove(shot);
    shot.initData(this.recruits[at]?.kind === HeroKind.Archer ? arrow : fire, () => {
      shot.alpha = 1;
      shot.setPosition(start.x, start.y);
      shot.rotation = (Math.atan2(target.y - start.y, target.x - start.x) * 180) / Math.PI;
      shot.gotoAction(launch, 1);
      Tween.get(shot)
        .to({ ...target }, 200)
        .call(() => shot.gotoAction('bf_2', 1))
        .wait(10)
        // Not `visible`: the drawing library would sort all parts anew for each shot.
        .call(() => assign(shot, { alpha: 0 }));
    });
  }

  fall(): void {
    for (const figure of this.figures) figure.doDie();
  }

  /** Takes the figures off. The squad can enter again. */
  release(): void {
    Tween.remove(this.group);
    for (const figure of this.figures.splice(0).toReversed()) figure.release();
    for (const shot of this.shots.values()) {
      Tween.remove(shot);
      shot.destroy();
    }
    this.shots.clear();
  }
}
