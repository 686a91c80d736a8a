import { toNumbers } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RechargeRow } from './rows.ts';
import { derived, getInitValue, lord, player } from './tables.ts';

/** What the next purchases of today cost, one dearer than the other. The last price stays. */
const costOf = (prices: readonly number[], bought: number, count: number): number => {
  let cost = 0;
  for (let at = bought; at < bought + count; at++) cost += prices[at] ?? prices.at(-1) ?? 0;
  return cost;
};

const vitPrices = derived(() => toNumbers(getInitValue('powerPrice')));
const orderPrices = derived(() => toNumbers(getInitValue('ordersPrice')));

export const getBuyVitCost = (count: number): number => costOf(vitPrices(), lord()?.dBuy ?? 0, count);
export const getBuyOrderCost = (count: number): number => costOf(orderPrices(), lord()?.sBuy ?? 0, count);

/** How much of a resource may be changed into another at once: the warehouse sets it, the same for all. */
export const getExchangeMax = (_resource?: number): number => modelOf(ControllerConst.Build)?.getExchangeMax() ?? 0;

/** Offered first where a resource is missing. */
export const getGainResourceIds = derived(() => toNumbers(getInitValue('gainResource')));

/** Products for real money, of this channel if it has some of its own. */
export function getRechargeConf(): RechargeRow[] {
  const rows = Object.values(player.recharge).map((row) => ({ ...row, hasRebateNum: 0 }));
  const ofChannel = (channel: unknown) => rows.filter((row) => String(row.channel) === String(channel));
  const own = ofChannel(App.gameCfg.channel);
  return (own.length > 0 ? own : ofChannel(0)).sort((a, b) => a.gold - b.gold);
}

export const getRechargeByPid = (pid: number): RechargeRow | undefined =>
  Object.values(player.recharge).find((row) => row.pid === Number(pid));
