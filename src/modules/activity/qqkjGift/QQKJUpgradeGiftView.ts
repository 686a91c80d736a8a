import { commonList } from '#common/lists/nodes.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import type { LevelGift } from './messages.ts';
import { isMember } from './models.ts';
import { QQKJUpgradeGiftConst } from './QQKJGiftConst.ts';

const record = () => modelOf(ControllerConst.QQKJUpgradeGift)?.actData;

/** What members get for a level of the lord. */
class QQKJUpgradeGiftItem extends AwardRow<LevelGift> {
  protected override dataChanged(): void {
    const { t, rw, isGet } = this.data;
    const lv = record()?.lv ?? 0;
    this.showAward({
      titleLb: App.tr(12037, t),
      way: isMember() ? { reached: lv, goal: t } : undefined,
      award: rw,
      awardState: isMember() ? claimState(isGet === 1, lv >= t, AwardState.GO_TO) : AwardState.CANNOT_GET,
      reason: isMember() ? undefined : App.tr(21141),
    });
  }

  /** A level that is still to be reached leads to the quests. */
  protected act(): void {
    const { t } = this.data;
    if ((record()?.lv ?? 0) >= t) {
      App.ControllerManager.applyFunc(ControllerConst.QQKJUpgradeGift, QQKJUpgradeGiftConst.YELLOWAVAUP_REWARD_REQ, t);
      return;
    }
    App.ViewManager.close(ViewConst.WelfareMain);
    App.ViewManager.open(ViewConst.MissionMain);
  }
}

const QQKJUpgradeGiftSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  commonList('list', { row: QQKJUpgradeGiftItem, gap: 8, isNest: true, ...between(416, 0) }),
  group(
    'bannerGp',
    { left: 38, width: 564, bottom: 62, height: 52, touchEnabled: false },
    frame('ui/popup'),
    label({ left: 20, right: 20, top: 0, bottom: 0, look: 'c night b', text: tr(21141) }),
  ),
);

/** The page of the event: what was claimed stands at the end. */
export class QQKJUpgradeGiftView extends viewOf(QQKJUpgradeGiftSkin) {
  protected override _resGroup = 'release_10083';

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    this.head.show(event);
    this.bannerGp.visible = !isMember();
    this.list.bottom = isMember() ? 62 : 62 + 68;
    this.list.refreshList(event.confs.toSorted((a, b) => Number(a.isGet === 1) - Number(b.isGet === 1)));
  }
}
