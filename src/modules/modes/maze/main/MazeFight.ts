import type { Group } from '#engine/display/Group.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { FightDir, FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { RptUnit } from '#modules/fight/fight/report/RptUnit.ts';
import { FightHeroBase } from '#modules/fight/fight/standalone/FightHeroBase.ts';
import { HeroRow } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';

/** Where the marches of the heroes and of their enemy begin and end, and where each hero stands among them. */
const ways = {
  heroes: { from: { x: -100, y: 573 }, to: { x: 314, y: 280 } },
  enemy: { from: { x: 710, y: 30 }, to: { x: 444, y: 230 } },
} as const;
const places: readonly Point[] = [
  { x: -62, y: -44 },
  { x: 22, y: 20 },
  { x: 106, y: 84 },
  { x: -192, y: 28 },
  { x: -108, y: 92 },
  { x: -28, y: 158 },
];
const inRow = 3;
const troops = 1583;
const enemyScale = 1.5;
const blows = ['bf1', 'bf2', 'bf3'] as const;
const [arrow, fire] = ['plix_jianshen_tw_01', 'plix_huoqiu_tw_002_1'];

const unit = (hid: number, npc: 0 | 1) => new RptUnit({ npc, hid, trp: troops, pos: 1 });
const sum = (a: Point, b: Point) => ({ x: a.x + b.x, y: a.y + b.y });

/** The figures of the maze: up to six heroes of the lord, and their enemy. It decides nothing. */
export class MazeFight {
  private readonly heroes: FightHeroBase[] = [];
  private shown: HeroData[] = [];
  private enemy: FightHeroBase | undefined;
  private blow: SkeletonEx | undefined;
  private readonly shots = new Map<number, SkeletonEx>();

  constructor(
    private readonly myGrp: Group,
    private readonly enemyGrp: Group,
    private readonly roleGrp: Group,
    private readonly attacked: () => unknown,
  ) {}

  /** Other heroes come. */
  enterHeroes(time: number): void {
    const model = modelOf(ControllerConst.Hero);
    this.shown = [HeroRow.front, HeroRow.back].flatMap((row) => model?.getRecruitedHeroByNum(inRow, row) ?? []);
    for (const [at, hero] of this.shown.entries()) this.dress(at, hero);
    for (const hero of this.heroes.splice(this.shown.length)) hero.release();
    this.march(this.myGrp, ways.heroes, time, () => {
      for (const hero of this.heroes) hero.doStand();
    });
  }

  private dress(at: number, { id, kind }: HeroData): void {
    const known = this.heroes[at];
    const figure = known ?? new FightHeroBase();
    if (known) known.clearMc();
    figure.initData({ rptUnit: unit(id, 0), influence: FightInfluence.LD });
    if (known) known.updateSoldier({ kind });
    else {
      this.heroes[at] = figure;
      figure.setFightDir(FightDir.M);
      figure.setView(this.myGrp);
      figure.setPos(places[at]?.x ?? 0, places[at]?.y ?? 0);
      figure.createSoldier(kind);
    }
    figure.doMoveAnim();
  }

  enterEnemy(monster: number, time: number, arrived: () => unknown): void {
    const kind = NpcConfig.getMonster(monster)?.kind ?? HeroKind.Infantry;
    const known = this.enemy;
    const figure = known ?? new FightHeroBase();
    this.enemy = figure;
    if (known) known.clearMc();
    figure.initData({ rptUnit: unit(monster, 1), influence: FightInfluence.RU });
    if (known) known.updateSoldier({ kind });
    else {
      figure.setClickHandler(this.attacked);
      figure.setView(this.enemyGrp);
      figure.createSoldier(kind);
    }
    figure.setScale(enemyScale);
    figure.setSoldiderScale(enemyScale);
    figure.setVisible(true);
    figure.doMoveAnim();
    this.march(this.enemyGrp, ways.enemy, time, () => {
      figure.doStand();
      arrived();
    });
  }

  private march(group: Group, { from, to }: (typeof ways)['heroes' | 'enemy'], time: number, arrived: () => void) {
    this.halt(group);
    Object.assign(group, from);
    Tween.get(group).to(to, time).call(arrived);
  }

  private halt(group: Group): void {
    Tween.remove(group);
  }

  /** Also before somebody else comes in his place. */
  hideEnemy(): void {
    this.enemy?.setVisible(false);
  }

  get enemyArea(): Group | undefined {
    return this.enemy?.getClickObj();
  }

  // ---- blows ----

  hit(damage: number): void {
    this.enemy?.doFlyBlood(`-${damage}`);
    if (!this.blow) {
      this.blow = Object.assign(new SkeletonEx(this.enemyGrp), { touchEnabled: false });
      this.blow.initData('plix_sjxg_ty_001');
      this.blow.setPosition(5, -10);
    }
    const { blow } = this;
    Tween.get(blow)
      .wait(200)
      .call(() => blow.gotoAction(blows[Math.floor(Math.random() * blows.length)] ?? blows[0], 1));
  }

  /** All heroes strike; those of the back row shoot. */
  strike(): void {
    for (const [at, hero] of this.heroes.entries()) {
      hero.doAtkB();
      if (at >= inRow) this.shoot(at);
    }
  }

  private shoot(at: number): void {
    const name = this.shown[at]?.kind === HeroKind.Archer ? arrow : fire;
    const known = this.shots.get(at);
    const shot = known ?? Object.assign(new SkeletonEx(this.roleGrp), { touchEnabled: false });
    this.shots.set(at, shot);
    const start = sum(ways.heroes.to, places[at] ?? ways.heroes.to);
    const end = sum(ways.enemy.to, { x: 20, y: -40 });
    Tween.remove(shot);
    shot.initData(name, () => {
      shot.visible = true;
      shot.setPosition(start.x, start.y);
      shot.rotation = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI;
      shot.gotoAction('bf_1', 1);
      Tween.get(shot)
        .to(end, 200)
        .call(() => shot.gotoAction('bf_2', 1))
        .wait(10)
        .call(() => Object.assign(shot, { visible: false }));
    });
  }

  release(): void {
    for (const group of [this.myGrp, this.enemyGrp]) this.halt(group);
    for (const figure of this.heroes.splice(0).toReversed()) figure.release();
    this.enemy?.release();
    this.enemy = undefined;
    for (const effect of [this.blow, ...this.shots.values()]) {
      if (effect) Tween.remove(effect);
      effect?.destroy();
    }
    this.blow = undefined;
    this.shots.clear();
  }
}
