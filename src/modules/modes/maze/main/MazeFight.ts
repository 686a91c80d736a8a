import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import { FightDir, FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { FightHeroBase } from '#modules/fight/fight/standalone/FightHeroBase.ts';
import { Squad, standaloneUnit } from '#modules/fight/fight/standalone/Squad.ts';
import { HeroRow } from '#modules/hero/hero/HeroConst.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';

const enemyWay = { from: { x: 710, y: 30 }, to: { x: 444, y: 230 } } as const;
const plan = {
  from: { x: -100, y: 543 },
  to: { x: 314, y: 250 },
  target: { x: 464, y: 190 },
  facing: FightDir.M,
  launch: 'bf_1',
} as const;
const inRow = 3;
const enemyScale = 1.5;
const blows = ['bf1', 'bf2', 'bf3'] as const;

/** The figures of the maze: up to six heroes of the lord, and their enemy. It decides nothing. */
export class MazeFight {
  private readonly squad: Squad;
  private enemy: FightHeroBase | undefined;
  private blow: SkeletonEx | undefined;

  constructor(
    myGrp: Group,
    private readonly enemyGrp: Group,
    roleGrp: Group,
    private readonly attacked: () => unknown,
  ) {
    this.squad = new Squad(myGrp, roleGrp, plan);
  }

  /** Lets other heroes come in. */
  enterHeroes(time: number): void {
    const model = modelOf(ControllerConst.Hero);
    const heroes = [HeroRow.front, HeroRow.back].flatMap((row) => model?.getRecruitedHeroByNum(inRow, row) ?? []);
    this.squad.enter(
      heroes.map(({ id: hid, kind }) => ({ hid, kind })),
      time,
    );
  }

  enterEnemy(monster: number, time: number, arrived: () => unknown): void {
    const kind = NpcConfig.getMonster(monster)?.kind ?? HeroKind.Infantry;
    const known = this.enemy;
    const figure = known ?? new FightHeroBase();
    this.enemy = figure;
    if (known) known.clearMc();
    figure.initData({ rptUnit: standaloneUnit(monster, 1), influence: FightInfluence.RU });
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
    Tween.remove(this.enemyGrp);
    assign(this.enemyGrp, enemyWay.from);
    Tween.get(this.enemyGrp)
      .to(enemyWay.to, time)
      .call(() => {
        figure.doStand();
        arrived();
      });
  }

  /** Hides the enemy, also before somebody else comes in his place. */
  hideEnemy(): void {
    this.enemy?.setVisible(false);
  }

  get enemyArea(): Group | undefined {
    return this.enemy?.getClickObj();
  }

  // ---- blows ----

  hit(damage: number): void {
    this.enemy?.doFlyBlood(formatCount(-damage));
    if (!this.blow) {
      this.blow = assign(new SkeletonEx(this.enemyGrp), { touchEnabled: false });
      this.blow.initData('plix_sjxg_ty_001');
      this.blow.setPosition(5, -10);
    }
    const { blow } = this;
    Tween.get(blow)
      .wait(200)
      .call(() => blow.gotoAction(blows[Math.floor(Math.random() * blows.length)] ?? blows[0], 1));
  }

  strike(): void {
    this.squad.strike();
  }

  release(): void {
    Tween.remove(this.enemyGrp);
    this.squad.release();
    this.enemy?.release();
    this.enemy = undefined;
    if (this.blow) Tween.remove(this.blow);
    this.blow?.destroy();
    this.blow = undefined;
  }
}
