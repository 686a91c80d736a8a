import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroTeaserView } from './HeroTeaserView.ts';

/** Up to this many login days the hero of the second day is shown, then that of the seventh. */
const [daysOfFirst, daysOfSecond] = [2, 8];

/** The hero whom the login gifts bring next. */
export class LoginGiveHeroView extends HeroTeaserView {
  protected override _resGroup = 'release_givehero';
  protected readonly event = ActivityIds.LOGIN_ACT;

  /** `day`: the one for which the campaign shows it. */
  override open(day?: number): void {
    super.open();
    if (day) for (const view of [ViewConst.ChapterPost, ViewConst.Battle]) App.ViewManager.close(view);
    const model = modelOf(ControllerConst.LoginAct);
    const record = model?.actData;
    if (!record) return;
    const shown = dayFor(record.logDay, day);
    const [first = '', second = ''] = String(record.otherParam ?? '').split(';');
    const [, name, hero, attributes, text = ''] = (shown === 2 ? first : second).split(',');
    const isReady = model.getAwardStateByDay(shown) === AwardState.CAN_GET;
    this.show({
      hero,
      name,
      attributes,
      text: App.tr(1901, text),
      rewards: record.confs.find(({ logDay }) => logDay === shown)?.awards ?? [],
      button: App.tr(isReady ? 1903 : 1902),
    });
  }
}

function dayFor(loginDays: number, asked = 7): number {
  if (loginDays <= daysOfFirst) return 2;
  return loginDays <= daysOfSecond ? 7 : asked;
}
