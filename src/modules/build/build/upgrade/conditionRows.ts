import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getResourcesStr } from '#common/text/amounts.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { ButtonColour } from '#engine/controls/Button.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { ScienceConfig, type ScienceRow } from '#modules/home/research/ScienceConfig.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildState } from '../BuildState.ts';
import { ConditionKind } from '../ConditionKind.ts';
import type { Condition } from '../records/Condition.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { isMet } from '../records/upgrade.ts';
import { portraitOf } from '../showData.ts';

/** How one condition is shown. */
interface ConditionLooks {
  readonly icon: string;
  readonly text: string;
  readonly isMet: boolean;
  /** How far the player is, where that is not far enough. */
  readonly stand?: string;
  /** Word on the button that leads to what fulfils it; '' for none. */
  readonly way: string;
  readonly colour?: ButtonColour;
}

type Of<Kind> = Extract<Condition, { readonly kind: Kind }>;
type Looks<Kind> = (condition: Of<Kind>, left: number) => ConditionLooks;

const clockTime = (seconds: number) => (seconds > 0 ? DateUtils.getFormatBySecond1(seconds) : '');
const go = () => App.tr(11053);

const research = () => modelOf(ControllerConst.Tnoly);
/** The study that runs. */
export const runningScience = (): ScienceRow | undefined => ScienceConfig.getScienceByColllege(research()?.ns ?? 0);

/** Seconds left of what the condition waits for. */
export function timeLeft(condition: Condition): number {
  if (condition.kind === ConditionKind.BUILDWORKING) return condition.buildData.getUpLeftTime();
  return condition.kind === ConditionKind.RESEARCHING ? (research()?.getLeftTime() ?? 0) : 0;
}

const working: Looks<typeof ConditionKind.BUILDWORKING> = ({ buildData }, left) => {
  const text = App.tr(buildData.state === BuildState.UPING ? 1339 : 1340, buildData.name, clockTime(left));
  const way = left > 0 ? App.tr(buildData.getHasFreeSpeedUpBubble() ? 1315 : 1334) : '';
  return { icon: 'icon/hammer', text, isMet: false, way, colour: 'jade' };
};
const hire = (): ConditionLooks => ({
  icon: 'icon/hammer',
  text: App.tr(1363),
  isMet: false,
  way: App.tr(1362),
  colour: 'jade',
});
const buildingLevel: Looks<typeof ConditionKind.BUILDLV> = (condition) => {
  const { buildId, lv } = condition;
  const met = isMet(condition);
  const text = App.tr(met ? 1342 : 1341, BuildConfig.getBaseById(buildId)?.name ?? '', lv);
  const stand = met ? '' : App.tr(1350, modelOfCity().getBuildNowLv(buildId));
  return { icon: portraitOf({ id: buildId, canUp: 1 }, lv), text, isMet: met, stand, way: go() };
};
const lordLevel: Looks<typeof ConditionKind.ROLELV> = (condition) => {
  const met = isMet(condition);
  const stand = met ? '' : App.tr(1350, lord()?.lv ?? 0);
  return { icon: 'icon/crown', text: App.tr(met ? 1344 : 1343, condition.lv), isMet: met, stand, way: go() };
};
const cost: Looks<typeof ConditionKind.RESCOST> = (condition) => {
  const { id, num } = condition;
  const met = isMet(condition);
  const text = App.tr(met ? 1335 : 1359, getResourcesStr(getItemCount(id)), getResourcesStr(Math.ceil(num)));
  return { icon: ItemConfig.getItemIcon(id) ?? '', text, isMet: met, way: App.tr(11054) };
};
const researching: Looks<typeof ConditionKind.RESEARCHING> = (_, left) => {
  const science = runningScience();
  const text = App.tr(1336, science?.name ?? '', DateUtils.getFormatBySecond1(left));
  return { icon: science?.icon ?? '', text, isMet: false, way: App.tr(left > 0 ? 11047 : 11048), colour: 'jade' };
};
const earlierScience: Looks<typeof ConditionKind.FRONTTNOLY> = ({ frontId, needLv, curLv }) => {
  const science = ScienceConfig.getScienceById(frontId);
  const met = curLv >= needLv;
  return {
    icon: science?.icon ?? '',
    text: App.tr(met ? 1338 : 1337, science?.name ?? '', needLv),
    isMet: met,
    way: go(),
  };
};

const looks: { readonly [Kind in ConditionKind]: Looks<Kind> } = {
  [ConditionKind.BUILDWORKING]: working,
  [ConditionKind.BUILDHIRE]: hire,
  [ConditionKind.RESEARCHING]: researching,
  [ConditionKind.BUILDLV]: buildingLevel,
  [ConditionKind.FRONTTNOLY]: earlierScience,
  [ConditionKind.ROLELV]: lordLevel,
  [ConditionKind.RESCOST]: cost,
};

export const looksOf = (condition: Condition, left: number): ConditionLooks =>
  (looks[condition.kind] as Looks<ConditionKind>)(condition, left);
