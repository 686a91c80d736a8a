import { toPair } from '#common/cells/pairs.ts';
import type { Drop } from '#common/items/drops.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { DevicesConst } from '#modules/city/devices/DevicesConst.ts';
import { ShopQuickBuy } from '#modules/items/shop/ShopConst.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { modelOfHeroes } from '../../hero/neighbours.ts';
import { hasJadeForDraw } from '../../hero/records/RecruitVo.ts';
import {
  bonusOf,
  drawWithJade,
  drawWithTokens,
  heldText,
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

interface Held {
  /** Markup. */
  readonly text: string;
  readonly icon?: string | undefined;
  readonly isLacking?: boolean;
}

/** What the results screen says about the same draw again, and how it is asked for. */
interface NextDraw {
  /** Word of the button. */
  readonly label: string;
  /** What it costs. */
  readonly price?: Reward | undefined;
  /** In the place of a price: what the lord has for it. */
  readonly held?: Held | undefined;
  readonly dot?: boolean;
  /** Not to be had now: a tap tells why. */
  readonly isOff?: boolean;
  /** What came besides. */
  readonly bonus: Reward | undefined;
  /** `bonus` names what each single draw brings, not all of them together. */
  readonly isBonusEach?: boolean;
  again(): void;
}

const times = (bonus: Drop | undefined, factor = 1): Reward | undefined =>
  bonus && { k: bonus.id, v: bonus.c * factor };
const wordFor = (isTen: boolean) => App.tr(isTen ? 10074 : 10073);

function withTokens(kind: TokenDraw): NextDraw {
  const count = timesOf(kind);
  return {
    label: wordFor(count > 1),
    held: { text: heldText(isHighDraw(kind) ? 10071 : 10070, tokenOf(kind)) },
    bonus: times(bonusOf(isHighDraw(kind) ? 'goodDrop' : 'comDrop'), count),
    again: () => drawWithTokens(kind),
  };
}

function ofTrial(): NextDraw {
  const { openTen = false, triesLeft = 0 } = modelOfHeroes()?.recruitVo ?? {};
  return {
    label: App.tr(10123),
    held: openTen ? { text: triesText(triesLeft) } : undefined,
    dot: openTen && triesLeft > 0,
    isOff: triesLeft <= 0,
    bonus: times(bonusOf('goodDrop'), 10),
    again: tryTen,
  };
}

const withJade = (): NextDraw => ({
  label: wordFor(false),
  held: { text: heldText(10071, HeroConfig.getJadeCost().k) },
  isOff: !hasJadeForDraw(),
  bonus: times(bonusOf('jadeDrop')),
  again: () =>
    drawWithJade(() => {
      App.ViewManager.close(ViewConst.RecruitAwardView);
      App.ViewManager.open(ViewConst.RecruitHeroView, RecruitType.token);
    }),
});

function ofEvent(module: EventModule, isTen: boolean): NextDraw {
  const next = eventDraw(module, isTen);
  if (!next) return { label: wordFor(isTen), bonus: undefined, again() {} };
  const { price, bonus, draw } = next;
  return { label: wordFor(isTen), price, bonus: times(bonus), isBonusEach: true, again: draw };
}

function ofDevices(isTen: boolean): NextDraw {
  const { k, v } = toPair(HeroConfig.getRecuritInfo('devicesItemCost'));
  const draws = isTen ? 10 : 1;
  const has = getItemCount(k);
  return {
    label: App.tr(isTen ? 21172 : 21173),
    held: { text: formatStock(has), icon: ItemConfig.getItemIcon(k), isLacking: has < v },
    bonus: times(bonusOf('devicesDrop'), draws),
    again() {
      if (getItemCount(k) < v * draws) App.ViewManager.open(ViewConst.ShopQuickBuy, { shopType: ShopQuickBuy.DEVICES });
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
