import { StatePlate } from '#common/bars/StatePlate.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';

/** A builder: what he works on, and how long that takes. */
export class QueueItem extends StatePlate {
  private whole = 0;
  private readonly clock = new Ticker(this, (left) =>
    this.setBar(DateUtils.formatByType(1000 * left, 1), 1 - left / this.whole),
  );

  constructor() {
    super();
    this.icon = 'icon/build';
  }

  /** A work of which a part is still free says so in place of the time. */
  work(building: BuildVo): void {
    const { id, name, level, isF } = building;
    this.text = `${name} ${level + 1}`;
    this.whole = Math.max(1, BuildConfig.getBuildUpTime(level + 1, id));
    const left = building.getUpLeftTime();
    this.clock.start(isF && left > 0 ? new Countdown(left) : undefined);
    if (!isF) this.setLine(App.tr(1315), 'good b');
  }

  /** The builder has nothing to do, or is not hired. */
  rest(word: number): void {
    this.clock.stop();
    this.text = App.tr(1669);
    this.setLine(App.tr(word), 'good b');
  }
}
