import { type CostRequest, costType } from '#common/alerts/costType.ts';
import { checkCosts } from '#common/items/checkCosts.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { AvatarInfo } from './messages.ts';

type Lord = Readonly<Partial<AvatarInfo>>;

const kindOf = ({ costTp = costType.GOLD }: CostRequest): costType => costTp;

const ask = (request: CostRequest) => App.ViewManager.open(ViewConst.CommonAlert, request);

/** Tables give costs as texts, too. */
const isNumber = (cost: unknown): boolean => String(cost).trim() !== '' && !Number.isNaN(Number(cost));

/** A cost that went wrong on its way here must not look like one that the player can afford. */
function isBroken(request: CostRequest): boolean {
  const { cost } = request;
  if (cost === undefined || cost === null || kindOf(request) === costType.OTHER || isNumber(cost)) return false;
  Log.error('This cost is no number, nothing is spent:', cost, request.content);
  return true;
}

/** Whether the player can pay. If not, he is led to where he can get more. */
function checkBalance(request: CostRequest, { g = 0, gc = 0 }: Lord): boolean {
  const cost = Number(request.cost ?? 0);
  if (request.item !== undefined) return checkCosts([request.item, cost]);
  const kind = kindOf(request);
  if (kind === costType.GOLD && cost > g) ask({ content: App.tr(1655), handler: () => checkFirstGift() });
  else if (kind === costType.COIN && cost > gc) App.ViewManager.open(ViewConst.CurrencyConversion);
  else return true;
  return false;
}

/** Asks before gold or coins are spent, unless the player has no wish to be asked. */
export function openCommonCostView(request: CostRequest, lord: Lord = {}): void {
  const kind = kindOf(request);
  if (isBroken(request) || !checkBalance(request, lord)) return;
  const isAsked = kind === costType.GOLD ? lord.gt !== 1 : kind === costType.COIN && lord.gct !== 1;
  if (isAsked) ask(request);
  else request.handler?.();
}

/** The same for questions that are worth reading even if he can't pay: only his answer shows that. */
export function openCostTip(request: CostRequest, lord: Lord = {}): void {
  if (isBroken(request)) return;
  if ((kindOf(request) === costType.GOLD ? lord.gt : lord.gct) !== 1) ask(request);
  else if (checkBalance(request, lord)) request.handler?.();
}
