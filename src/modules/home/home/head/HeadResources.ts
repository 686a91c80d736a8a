import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MessageBody, Reward } from '#framework/net/Messages.ts';
import type { BuffModel } from '#modules/avatar/buff/BuffModel.ts';
import { ProState } from '#modules/avatar/profile/ProState.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { HeadPlates } from './HeadPlates.ts';

type Absence = Partial<Pick<MessageBody<'AVATAR_OFFDATA_PUSH'>, 'res' | 'rob'>>;
type Amounts = Readonly<Record<number, number>>;

/** The cells in the order in which they are refreshed. */
const cells = [
  [ResourceConst.SILVER, 'silver'],
  [ResourceConst.IRON, 'iron'],
  [ResourceConst.STONE, 'rock'],
  [ResourceConst.WOOD, 'wood'],
  [ResourceConst.FOOD, 'food'],
] as const;

/** The rows of `item_buffitem` that the bar counts. */
const effects = [1, 2, 3, 4, 5];
/** A row of it that raises the output of all resources. */
const allResources = -1;

const modelOfBuffs = () => modelOf(ControllerConst.Buff);

/** The part of the bar about what the city holds, and what raises it. */
export class HeadResources extends HeadPlates {
  /** What the cells showed last; absent before the first time. */
  protected priorRes: Amounts | undefined;

  /** With what the city did while its lord was away: then he sees all of that as one gain. */
  updateResValue(absence?: Absence): void {
    const player = modelOf(ControllerConst.Avatar);
    if (!player?.avatarInfo) return;
    const amounts: Amounts = Object.fromEntries(cells.map(([id]) => [id, player.getAvatarRes(id)]));
    const prior = absence ? this.getPriorRes(absence, amounts) : this.priorRes;
    this.priorRes = amounts;
    for (const [id, name] of cells) {
      const amount = amounts[id] ?? 0;
      const gain = amount - (prior?.[id] ?? amount);
      const capacity = modelOfCity().getResStora(id);
      if (gain > 0) this[name].playAddResAction(gain, amount, capacity);
      else this[name].show(amount, capacity);
    }
    this.createRuinsBuff();
  }

  /** What there was before he went away. */
  getPriorRes({ res = [], rob = [] }: Absence, now: Amounts): Amounts {
    const of = (list: readonly Reward[], id: string) =>
      list.reduce((sum, { k, v }) => (String(k) === id ? sum + v : sum), 0);
    return Object.fromEntries(Object.entries(now).map(([id, amount]) => [id, amount + of(rob, id) - of(res, id)]));
  }

  /** A city without prosperity produces nothing, whatever raises its output. */
  createRuinsBuff(): void {
    const state = modelOf(ControllerConst.Avatar)?.getCityStateByPro();
    const [burns, stands] = [state === ProState.firePercent, state === ProState.stopProduction];
    for (const [, name] of cells) {
      const cell = this[name];
      if (burns) cell.inDanger = true;
      else if (stands) cell.bar.grey = true;
      else {
        cell.inDanger = false;
        cell.bar.grey = false;
      }
      if (burns || stands) cell.removeTW();
    }
    if (!burns && !stands) this.createGainBuff();
  }

  createGainBuff(): void {
    const buffs = modelOfBuffs();
    const running = new Set(
      Object.values(ItemConfig.buffItem)
        .filter(({ id }) => (buffs?.getBuffItemRemainCd(id) ?? 0) > 0)
        .map(({ buffid }) => Number(buffid)),
    );
    for (const [id, name] of cells) {
      if (running.has(id) || running.has(allResources)) this[name].createTW();
      else this[name].removeTW();
    }
  }

  updateBuffModel(buffs: BuffModel | undefined = modelOfBuffs()): void {
    this.createRuinsBuff();
    this.updateBuff(buffs);
  }

  /** How many of the five effects that help in battle and on marches work now. */
  updateBuff(buffs: BuffModel | undefined): void {
    const count = effects.filter((effect) => (buffs?.getBuffItemRemainCd(effect) ?? 0) > 0).length;
    this.gainLb.text = count;
    this.gainImg.grey = count === 0;
  }
}
