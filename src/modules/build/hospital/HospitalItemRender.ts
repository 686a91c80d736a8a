import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { HospitalItemSkin } from './HospitalItemSkin.ts';

/** The wounded of one kind. */
interface Wounded {
  /** The troops' resource. */
  readonly id: number;
  readonly count: number;
  readonly selNum: number;
  /** Told how many shall be healed. */
  readonly choose: (id: number, count: number) => void;
}

/** Lets the player choose how many of a kind are healed. */
export class HospitalItemRender extends rowOf(HospitalItemSkin)<Wounded> {
  protected override childrenCreated(): void {
    this.plusBtn.on('tap', () => this.choose(this.timeSlider.sliderValue + 1));
    this.subBtn.on('tap', () => this.choose(this.timeSlider.sliderValue - 1));
    this.timeSlider.openListener();
    this.timeSlider.setSliderChangeHandler(() => this.choose(this.timeSlider.sliderValue));
  }

  protected override dataChanged(): void {
    const { id, count, selNum } = this.data;
    this.itemView.update(id, 0);
    this.lbName.text = App.tr(9007, ItemConfig.getItemName(id));
    assign(this.timeSlider, { miniNum: 0, maxiNum: count });
    this.show(selNum);
  }

  private choose(wished: number): void {
    const { id, count, choose } = this.data;
    const chosen = Math.max(0, Math.min(count, wished));
    this.show(chosen);
    choose(id, chosen);
  }

  private show(chosen: number): void {
    const { count } = this.data;
    this.timeSlider.resetSliderValue(chosen);
    this.lbNum.text = App.tr(9008, formatCount(chosen), formatCount(count));
    this.lbNum.look = chosen > 0 ? 'r b good' : 'r b muted';
    this.subBtn.enabled = chosen > 0;
    this.plusBtn.enabled = chosen < count;
  }
}
