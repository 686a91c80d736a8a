import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroTeaserView } from './HeroTeaserView.ts';

/** The hero whom the first top-up brings. */
export class LvBuView extends HeroTeaserView {
  protected override _resGroup = 'release_lvbu';
  protected readonly event = ActivityIds.FIRST_CHARGE;

  override open(): void {
    super.open();
    const record = modelOf(ControllerConst.FirstCharge)?.actData;
    const [, amount = ''] =
      String(record?.otherParam ?? '')
        .split(';')[0]
        ?.split(',') ?? [];
    this.show({
      hero: 'hero/luBu-large',
      text: App.tr(1901, App.tr(1904, amount)),
      rewards: record?.confs?.[1]?.reward ?? [],
      hideName: true,
      button: App.tr(1902),
    });
  }
}
