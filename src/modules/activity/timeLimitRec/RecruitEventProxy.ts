import { sumListItem } from '#common/cells/pairs.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { IncomingName, MessageKey, Reward } from '#framework/net/Messages.ts';
import type { DrawKind } from '#modules/hero/recruit/RecruitConst.ts';
import type { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TimeLimitRecBody } from './messages.ts';
import type { TimeLimitRecVo } from './TimeLimitRecVo.ts';

/** Base of the proxies of limited recruit events. */
export class RecruitEventProxy<Model extends ActivityBaseModel<TimeLimitRecVo>> extends ActivityBaseProxy<Model> {
  /** The tavern's screen shows what was drawn. `kind`: how it knows the draw. */
  protected onRecruitHeroRes(
    kind: DrawKind,
    prizes: readonly Reward[] = [],
    body: TimeLimitRecBody,
    key: MessageKey<IncomingName>,
  ): void {
    this.mergeUnseen(body, key);
    const { drop = [] } = body;
    App.ViewManager.open(ViewConst.RecruitAwardView, kind, { lotterOb: prizes.map((ob) => ({ ob })), extraOb: drop });
    if (drop.length > 0) ItemUtils.showItems(sumListItem(drop));
  }
}
