import { getMore } from '#common/items/getMore.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { addCondition } from '../../conditions/conditionForms.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import { BuildState } from '../BuildState.ts';
import { ConditionKind } from '../ConditionKind.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { isMet } from '../records/upgrade.ts';
import { SpeedType } from '../SpeedType.ts';
import { openHireSecondQueue } from '../secondBuilder.ts';
import { portraitOf } from '../showData.ts';
import { goToBuilding } from './goToBuilding.ts';

/** What the levels of buildings ask for. */

const timeLeft = (seconds: number) => (seconds > 0 ? DateUtils.formatByType(1000 * seconds, 1) : '');
const go = () => App.tr(11053);

addCondition(ConditionKind.BUILDWORKING, {
  left: ({ buildData }) => buildData.getUpLeftTime(),
  looks({ buildData }, left) {
    const text = App.tr(buildData.state === BuildState.UPING ? 1339 : 1340, buildData.name, timeLeft(left));
    const way = left > 0 ? App.tr(buildData.getHasFreeSpeedUpBubble() ? 1315 : 1334) : '';
    return { icon: 'icon/hammer', text, isMet: false, way, colour: 'jade' };
  },
  follow({ buildData }) {
    const { queueId = 0 } = buildData;
    if (buildData.getHasFreeSpeedUpBubble())
      App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, queueId, 1);
    else controllerOf(ControllerConst.Build)?.openSpeedUpView(buildData, SpeedType.BUILD_LEVELUP);
  },
});

addCondition(ConditionKind.BUILDHIRE, {
  looks: () => ({ icon: 'icon/hammer', text: App.tr(1363), isMet: false, way: App.tr(1362), colour: 'jade' }),
  follow: openHireSecondQueue,
});

addCondition(ConditionKind.BUILDLV, {
  looks(condition) {
    const { buildId, lv } = condition;
    const met = isMet(condition);
    const text = App.tr(met ? 1342 : 1341, BuildConfig.getBaseById(buildId)?.name ?? '', lv);
    const stand = met ? '' : App.tr('现为{0}', modelOfCity().getBuildNowLv(buildId));
    return { icon: portraitOf({ id: buildId, canUp: 1 }, lv), text, isMet: met, stand, way: go() };
  },
  follow: ({ buildId }) => goToBuilding(buildId),
});

addCondition(ConditionKind.ROLELV, {
  looks(condition) {
    const met = isMet(condition);
    const stand = met ? '' : App.tr('现为{0}', lord()?.lv ?? 0);
    return { icon: 'icon/crown', text: App.tr(met ? 1344 : 1343, condition.lv), isMet: met, stand, way: go() };
  },
  follow: () => App.ViewManager.open(ViewConst.GetItemGuideView, ResourceConst.EXP),
});

addCondition(ConditionKind.RESCOST, {
  looks(condition) {
    const { id, num } = condition;
    const met = isMet(condition);
    const text = App.tr(met ? 1335 : 1359, formatStock(getItemCount(id)), formatStock(Math.ceil(num)));
    return { icon: ItemConfig.getItemIcon(id) ?? '', text, isMet: met, way: App.tr(11054) };
  },
  follow: ({ id }) => getMore(id),
});
