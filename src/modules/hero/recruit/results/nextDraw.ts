import { toPair } from '#common/cells/pairs.ts';
import type { Drop } from '#common/items/drops.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { DevicesConst } from '#modules/city/devices/DevicesConst.ts';
import { ShopQuickBuy } from '#modules/items/shop/ShopConst.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { modelOfHeroes } from '../../hero/neighbours.ts';
import {
  bonusOf,
  drawWithJade,
  drawWithTokens,
  isFreeDraw,
  isHighDraw,
  type TokenDraw,
  timesOf,
  tokenOf,
  triesText,
  tryTen,
} from '../draws.ts';
import { eventDraw } from '../eventDraws.ts';
import { type DrawKind, RecruitType, RecruitTypes } from '../RecruitConst.ts';
import type { EventModule } from '../recruitEvents.ts';

/** What the results screen says about the same draw again, and how it is asked for. */
interface NextDraw {
  /** Text id of the button. */
  readonly label: number;
  /** Markup: the cost, or what the player holds, with the picture of an item. */
  readonly line: string;
  readonly item?: number;
  readonly isLacking?: boolean;
  readonly dot?: boolean;
  /** What came besides. */
  readonly bonus: Drop | undefined;
  again(): void;
}

const times = (bonus: Drop | undefined, factor: number): Drop | undefined =>
  bonus && { id: bonus.id, c: bonus.c * factor };
const heldLine = (text: number, item: number) =>
  App.tr(text, ItemConfig.getItemName(item), formatCount(getItemCount(item)));

const withTokens = (kind: TokenDraw): NextDraw => ({
  label: isFreeDraw(kind) ? 10072 : timesOf(kind) > 1 ? 10074 : 10073,
  line: heldLine(isHighDraw(kind) ? 10071 : 10070, tokenOf(kind)),
  bonus: times(bonusOf(isHighDraw(kind) ? 'goodDrop' : 'comDrop'), timesOf(kind)),
  again: () => drawWithTokens(kind),
});

function ofTrial(): NextDraw {
  const { openTen = false, triesLeft = 0 } = modelOfHeroes()?.recruitVo ?? {};
  const bonus = times(bonusOf('goodDrop'), 10);
  return {
    label: 10123,
    line: openTen ? triesText(triesLeft) : '',
    dot: openTen && triesLeft > 0,
    bonus,
    again: tryTen,
  };
}

const withJade = (): NextDraw => ({
  label: 10073,
  line: heldLine(10071, HeroConfig.getJadeCost().k),
  bonus: bonusOf('jadeDrop'),
  again: () =>
    drawWithJade(() => {
      App.ViewManager.close(ViewConst.RecruitAwardView);
      App.ViewManager.open(ViewConst.RecruitHeroView, RecruitType.token);
    }),
});

function ofEvent(module: EventModule, isTen: boolean): NextDraw {
  const label = isTen ? 10074 : 10073;
  const next = eventDraw(module, isTen);
  if (!next) return { label, line: '', bonus: undefined, again() {} };
  const { price, bonus, draw } = next;
  const isLacking = getItemCount(price.k) < price.v;
  return { label, item: price.k, line: formatStock(price.v), isLacking, bonus, again: draw };
}

function ofDevices(isTen: boolean): NextDraw {
  const { k: item, v: cost } = toPair(HeroConfig.getRecuritInfo('devicesItemCost'));
  const draws = isTen ? 10 : 1;
  return {
    label: isTen ? 21172 : 21173,
    item,
    line: formatStock(getItemCount(item)),
    isLacking: getItemCount(item) < cost,
    bonus: times(bonusOf('devicesDrop'), draws),
    again() {
      if (getItemCount(item) < cost * draws)
        App.ViewManager.open(ViewConst.ShopQuickBuy, { shopType: ShopQuickBuy.DEVICES });
      else App.ControllerManager.applyFunc(ControllerConst.Devices, DevicesConst.DEVICES_DRAW_REQ, isTen ? 2 : 1);
    },
  };
}

export function nextDraw(kind: DrawKind): NextDraw {
  switch (kind) {
    case RecruitTypes.Recruit5:
      return ofTrial();
    case RecruitTypes.Recruit6:
    case RecruitTypes.Recruit7:
      return ofEvent(ControllerConst.TimeLimitRec, kind === RecruitTypes.Recruit7);
    case RecruitTypes.Recruit8:
    case RecruitTypes.Recruit9:
      return ofEvent(ControllerConst.TimeLimitRec2, kind === RecruitTypes.Recruit9);
    case RecruitTypes.Recruit10:
    case RecruitTypes.Recruit11:
      return ofEvent(ControllerConst.TimeLimitRec3, kind === RecruitTypes.Recruit11);
    case RecruitTypes.Recruit12:
      return withJade();
    case RecruitTypes.Recruit13:
    case RecruitTypes.Recruit14:
      return ofDevices(kind === RecruitTypes.Recruit14);
    default:
      return withTokens(kind);
  }
}
