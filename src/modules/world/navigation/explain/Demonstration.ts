import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { WorldArmyGroup } from '../../armies/WorldArmyGroup.ts';
import type { WorldExplainSkin } from './WorldExplainSkin.ts';
import { bannerWidth, playground, town } from './WorldExplainSkin.ts';

type Scenery = PartsOf<typeof WorldExplainSkin>;

const burst = 'pzk_gc_bx_001';

/** The small plays of the world's guide. Each repeats until `stop`. */
export class Demonstration {
  private readonly own = new WorldArmyGroup();
  private readonly hostile = new WorldArmyGroup();
  private readonly waits = new Set<() => void>();
  private fightAnim: MovieClipEx | undefined;

  constructor(private readonly scenery: Scenery) {}

  /** An army marches out, wins, and comes home. */
  playErrand(isGathering: boolean): void {
    const { _effGp, _img2, _iconimg } = this.scenery;
    const { gate, target, home } = this.road;
    const comeHome = () => this.after(2000, () => this.playErrand(isGathering));
    const onComplete = () => {
      _iconimg.visible = false;
      this.march(this.own, target, home, 2400, comeHome);
    };
    this.march(this.own, gate, target, 2400, () => {
      App.SkeletonUtils?.addUIEffect(_effGp, burst, 411, _img2.y + 50, 1, { onComplete });
      this.after(1000, () => this.showBanner(isGathering));
    });
  }

  /** An ally's army comes to the city, and meets its attacker on the road. */
  playHelp(): void {
    const { _img1, _img3 } = this.scenery;
    const { gate, target } = this.road;
    const middleOf = ({ x, y }: Part) => ({ x: x + town.width / 2, y: y + town.height / 2 });
    this.march(this.own, middleOf(_img3), middleOf(_img1), 2400, () => {
      this.after(680, () => this.march(this.hostile, target, gate, 2700, () => this.hostile.release()));
      this.after(1000, () => this.march(this.own, gate, target, 2380, () => this.fight()));
    });
  }

  stop(): void {
    const { _winGp, _iconimg, _effGp } = this.scenery;
    Tween.remove(_winGp);
    this.resetBanner();
    _iconimg.visible = false;
    for (const wait of this.waits) App.TimerManager.remove(wait, this);
    this.waits.clear();
    this.endFight();
    App.SkeletonUtils?.removeEffect(_effGp, burst);
    this.own.release();
    this.hostile.release();
  }

  private get road(): Record<'home' | 'gate' | 'target', Point> {
    const { _img1, _img2 } = this.scenery;
    const y = _img1.y + town.height / 2 + 20;
    return {
      home: { x: _img1.x + town.width / 2, y },
      gate: { x: _img1.x + town.width, y },
      target: { x: _img2.x, y },
    };
  }

  private march(army: WorldArmyGroup, from: Point, to: Point, milliseconds: number, arrived: () => void): void {
    army.release();
    army.setData(this.scenery.contentGp, from, to, milliseconds, arrived, 0.7, army === this.own);
  }

  private after(milliseconds: number, next: () => void): void {
    const wait = () => {
      this.waits.delete(wait);
      next();
    };
    this.waits.add(wait);
    App.TimerManager.doTimer(milliseconds, 1, wait, this);
  }

  private showBanner(isGathering: boolean): void {
    const { _winGp, _iconimg } = this.scenery;
    _iconimg.visible = isGathering;
    Tween.get(_winGp)
      .to({ left: playground.width - bannerWidth }, 500)
      .wait(1000)
      .to({ alpha: 0 }, 800)
      .call(() => this.resetBanner());
  }

  private resetBanner(): void {
    assign(this.scenery._winGp, { left: playground.width, alpha: 1 });
  }

  private fight(): void {
    const { home } = this.road;
    const clip = this.scenery._effGp.add(assign(new MovieClipEx(), { anchorX: 135, anchorY: 68 }));
    const ended = () => {
      this.endFight();
      this.march(this.own, { x: playground.width / 2, y: home.y }, home, 1700, () => this.playHelp());
    };
    this.fightAnim = clip;
    clip.setScale(0.7);
    clip.setPosition(311, 168);
    clip.initMc('plxz_jsdt_gjtx', () => clip.gotoAction('act', 1, ended));
  }

  private endFight(): void {
    this.fightAnim?.destroy();
    this.fightAnim = undefined;
  }
}
