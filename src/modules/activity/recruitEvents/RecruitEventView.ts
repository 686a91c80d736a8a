import { ItemConfig } from '#common/items/ItemConfig.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { RecruitPoolItemType } from '#framework/ids/RecruitPoolItemType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { eventDraw } from '#modules/hero/recruit/eventDraws.ts';
import type { EventModule } from '#modules/hero/recruit/recruitEvents.ts';
import type { TimeLimitRecVo } from '../timeLimitRec/TimeLimitRecVo.ts';
import { TimeLimitRecSkin } from './TimeLimitRecSkin.ts';

const dayOf = (moment = 0) => DateUtils.formatByType(moment, 2, 2);

/** The page of a limited recruit event. */
export abstract class RecruitEventView extends viewOf(TimeLimitRecSkin) {
  protected abstract readonly module: EventModule;
  /** `RecruitPool` */
  protected abstract readonly pool: number;

  protected get record(): TimeLimitRecVo | undefined {
    return modelOf(this.module)?.actData;
  }

  protected override childrenCreated(): void {
    this.oneBtn.onDraw = () => this.chooseOne(false);
    this.tenBtn.onDraw = () => this.chooseOne(true);
    this.preview.on('tap', () => App.ViewManager.open(ViewConst.RecruitPoolPreView, this.pool));
  }

  private chooseOne(isTen: boolean): void {
    eventDraw(this.module, isTen)?.draw();
  }

  override open(): void {
    super.open();
    this.showGuests();
    this.updateByModel();
  }

  /** Also when the lord has changed gold into coins. */
  override updateByModel(): void {
    const { record } = this;
    if (!record) return;
    this.head.show(record, App.tr(1404, dayOf(record.st), dayOf(record.et)));
    this.upDataNum();
  }

  protected upDataNum(): void {
    const [one, ten] = [eventDraw(this.module, false), eventDraw(this.module, true)];
    const bonus = one?.bonus;
    this.title.text = bonus ? App.tr(20133, ItemConfig.getItemName(bonus.id), bonus.c) : '';
    this.oneBtn.show({ label: App.tr(10073), price: one?.price, free: one?.isFree ? App.tr(12139) : undefined });
    this.tenBtn.show({ label: App.tr(10074), price: ten?.price });
  }

  /** The hero who stands in the middle. */
  protected get star(): string {
    return this.record?.icon ?? '';
  }

  private showGuests(): void {
    const heroes = HeroConfig.getRecruitList(this.pool)
      .filter(({ itemtype }) => Number(itemtype) === RecruitPoolItemType.hero)
      .map(({ reward }) => ItemConfig.getItemIcon(reward) ?? '');
    const [left, right] = heroes.filter((icon) => icon !== this.star);
    const large = (icon = '') => icon && `${icon}-large`;
    this.guest1.source = large(this.star);
    this.guest2.source = large(left);
    this.guest3.source = large(right);
  }
}
