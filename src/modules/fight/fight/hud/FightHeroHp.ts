import { assign } from '#engine/assign.ts';
import { ProgressBar } from '#engine/controls/ProgressBar.ts';
import type { FightInfluence } from '../FightConst.ts';
import { sideFill, thinLook } from './bars.ts';

const shownFor = 2000;

/** The bar over a unit. It shows for a while after each change, unless the state panel stands in its place. */
export class FightHeroHp extends ProgressBar {
  private showCd = 0;
  private isShowState = false;

  constructor() {
    super();
    assign<FightHeroHp>(this, thinLook, { width: 64, visible: false });
  }

  initData({ hp, hpMax, influence }: { hp: number; hpMax: number; influence: FightInfluence }): void {
    this.fill = sideFill(influence);
    this.maximum = hpMax;
    this.value = hp;
  }

  setHp(hp: number): void {
    if (hp === this.value) return;
    this.value = hp;
    this.showCd = hp > 0 ? shownFor : 0;
    this.update(0);
  }

  setIsShowState(isShown: boolean): void {
    this.isShowState = isShown;
    this.update(0);
  }

  update(elapsed: number): void {
    this.visible = !this.isShowState && this.showCd > 0;
    if (this.visible) this.showCd -= elapsed;
  }
}
