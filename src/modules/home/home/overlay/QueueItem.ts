import type { ProgressBar } from '#engine/controls/ProgressBar.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { IconItem } from './IconItem.ts';
import { QueueItemSkin } from './QueueItemSkin.ts';

/** A builder: what he works on, and how long that takes. */
export class QueueItem extends IconItem {
  override skin = QueueItemSkin;
  declare readonly nameLb: Label;
  declare readonly timeBar: ProgressBar;

  /** While it can be shortened for nothing, that is shown in place of the time. */
  work(building: BuildVo): void {
    const { id, name, level, isF } = building;
    this.nameLb.text = `${name} ${level + 1}`;
    this.timeBar.maximum = BuildConfig.getBuildUpTime(level + 1, id);
    if (isF) {
      this.updateCd(building.getUpLeftTime());
      this.setIsFreeSpeedUp(false);
    } else {
      this.freeSpeedUp();
      this.timeBar.value = this.timeBar.maximum;
    }
  }

  protected override tell(left: number): void {
    super.tell(left);
    this.timeBar.value = this.timeBar.maximum - left;
  }

  override stopUpdateHandler(): void {
    super.stopUpdateHandler();
    this.nameLb.text = App.tr(1669);
    this.timeBar.value = 0;
  }
}
