import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { unlockOf } from '../data/army.ts';
import { EmbattleConst } from '../EmbattleConst.ts';
import { TroopsConfItemSkin } from './TroopsConfItemSkin.ts';

export interface TroopsRow {
  readonly pos: number;
  readonly heroData: HeroData | undefined;
  troops(): number;
  /** Gives how many he really has then. */
  setCurrAddTroops(wanted: number): number;
}

/** One position: its hero with his troops, or the way to one. */
export class TroopsConfItem extends rowOf(TroopsConfItemSkin)<TroopsRow> {
  protected override childrenCreated(): void {
    const { slider } = this;
    slider.openListener();
    slider.setSliderChangeHandler(() => this.ask(slider.sliderValue));
    this.minusBtn.on('tap', () => this.ask(Math.max(0, slider.sliderValue - 1)));
    this.plusBtn.on('tap', () => this.ask(Math.min(slider.maxiNum, slider.sliderValue + 1)));
    this.addGroup.on('tap', this.addHero, this);
  }

  protected override dataChanged(): void {
    const { pos, heroData, troops } = this.data;
    const { isUnlock, needLv } = unlockOf(pos);
    this.heroGroup.visible = !!heroData;
    assign(this.addGroup, { visible: !heroData, touchEnabled: isUnlock, touchChildren: isUnlock });
    this.addImg.visible = isUnlock;
    this.lockImg.visible = !isUnlock;
    this.lockTipLb.text = isUnlock ? App.tr(3236) : App.tr(3237, needLv);
    if (!heroData) return;
    this.icon.initData({ heroData });
    this.nameLb.text = heroData.name;
    assign(this.slider, { miniNum: 1, maxiNum: heroData.getTroopsMaxInArmor(pos) });
    this.showTroops(troops());
  }

  private ask(wanted: number): void {
    this.showTroops(this.data.setCurrAddTroops(wanted));
  }

  private showTroops(troops: number): void {
    this.slider.resetSliderValue(troops);
    this.plusBtn.enabled = troops < this.slider.maxiNum;
    this.countLb.text = formatCount(troops);
  }

  private addHero(): void {
    const { ViewManager } = App;
    const screen = ViewManager.getOpenView(ViewConst.EmbattleSingle) ?? ViewManager.getOpenView(ViewConst.Embattle);
    if (screen) screen.heroInEmbattle(this.data.pos);
    else App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openSelectHeroView, this.data.pos);
  }
}
