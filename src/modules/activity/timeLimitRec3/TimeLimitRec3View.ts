import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { RecruitPool } from '#modules/hero/recruit/RecruitConst.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { RecruitEventView } from '../recruitEvents/RecruitEventView.ts';

/** The recruit event whose hero comes after a number of draws at the latest (`herotime`). */
export class TimeLimitRec3View extends RecruitEventView {
  protected override _resGroup = 'release_10032';
  protected readonly module = ControllerConst.TimeLimitRec3;
  protected readonly pool = RecruitPool.event3;

  private get version() {
    return ActivityConfig.getTimeLimt3Conf(ActivityIds.TIMELIMIT_RECRUIT3, this.record?.parVer ?? 0);
  }

  private get hero(): number {
    return Number(this.version?.hero[0]);
  }

  protected override get star(): string {
    return ItemConfig.getItemIcon(this.hero) ?? super.star;
  }

  protected override upDataNum(): void {
    super.upDataNum();
    const left = Number(this.version?.herotime ?? 0) - (this.record?.count ?? 0);
    const name = ItemConfig.getItemName(this.hero);
    // Whom the hero serves already gets shards in his place.
    const isOwned = !!modelOf(ControllerConst.Hero)?.getHeroById(this.hero);
    this.descLb.text = left > 0 ? App.tr(isOwned ? 20653 : 20647, name, left) : App.tr(20648, name);
  }
}
