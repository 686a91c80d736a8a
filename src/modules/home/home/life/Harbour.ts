import { giveWay } from '#common/bars/covers.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import { openShip } from './openShip.ts';
import { Ship } from './Ship.ts';
import { ShipTimeView } from './ShipTimeView.ts';
import { moves, ShipPhase, type ShipState, state, tradeShip } from './shipState.ts';

const { arrives, berth, leaves, sign, countdown } = cityPlan.ship;
const [x = 0, y = 0, width = 0, height = 0] = berth;
/** Where a docked ship lies. */
export const ShipPos: Rect = { x, y, width, height };

const place = ([left = 0, top = 0]: readonly number[] = []) => ({ x: left, y: top });

/** Ships come with wares or with pirates, lie at the wharf for a while, and sail away. */
export class Harbour {
  private ship: Ship | undefined;
  private leaving: Ship | undefined;
  private sign: Image | undefined;
  private time: ShipTimeView | undefined;

  /** The ships lie below the buildings, their signs above them. */
  constructor(
    private readonly water: Group,
    private readonly signs: Group,
  ) {}

  /** A ship that left while the player was elsewhere is simply gone. */
  open(): void {
    const flags = moves();
    if (flags?.shipOut && !this.leaving) flags.shipOut = false;
    this.update();
  }

  update(): void {
    const model = state();
    if (!model) return;
    if (moves()?.shipOut) {
      this.stopCountdown();
      this.setSign(undefined);
      if (!this.leaving) this.playShipOutAnimation(model);
      return;
    }
    if (model.st === ShipPhase.coming) this.awaitShip(model);
    else this.stopCountdown();
    if (model.st === ShipPhase.docked) this.dock(model);
    else if (!moves()?.palyShipIn) this.setSign(undefined);
    if (model.st === ShipPhase.gone) this.removeShipRelative();
  }

  private awaitShip(model: ShipState): void {
    const left = Math.ceil(model.getEndTime() / 1000);
    this.time ??= this.signs.add(assign(new ShipTimeView(), place(countdown)));
    this.time.updateCd(left);
    if (left > 0 && left < Number.parseInt(String(BuildConfig.getInitValue('shipTime')), 10)) {
      this.playShipInAnimation(model.ty);
    } else if (!moves()?.palyShipIn) this.removeShip();
  }

  giveWay(covers: readonly Rect[]): void {
    giveWay(this.time, covers);
  }

  private stopCountdown(): void {
    this.time?.stopUpdateHandler();
    this.time?.destroy();
    this.time = undefined;
  }

  private dock(model: ShipState): void {
    model.shipType = model.ty;
    if (moves()?.palyShipIn) return;
    // While the player was away another ship may have taken its place.
    if (this.ship?.type !== model.ty) {
      this.setSign(undefined);
      this.moor(model.ty);
    }
    this.setSign(model.ty);
  }

  private moor(type: number): void {
    this.removeShip();
    this.ship = this.water.add(assign(new Ship(type, true), place(berth)));
    this.ship.on('tap', openShip);
  }

  private removeShip(): void {
    const flags = moves();
    if (this.ship && flags) flags.palyShipIn = false;
    this.ship?.destroy();
    this.ship = undefined;
  }

  private setSign(type: number | undefined): void {
    if (type === undefined) {
      this.sign?.destroy();
      this.sign = undefined;
    } else if (!this.sign) {
      this.sign = new Image(`city/sign-ship-${type === tradeShip ? 'trade' : 'pirate'}`);
      assign(this.sign, { inLayout: false, anchorX: 36, anchorY: 88, ...place(sign) });
      this.signs.add(this.sign).on('tap', openShip);
    }
  }

  /** Out of the mist and to the wharf. A ship that is on its way goes on. */
  playShipInAnimation(type: number): void {
    const flags = moves();
    if (!flags || (flags.palyShipIn && this.ship)) return;
    this.removeShip();
    flags.palyShipIn = true;
    const [from, mist, wharf] = arrives;
    const ship = this.water.add(assign(new Ship(type), { alpha: 0, ...place(from) }));
    this.ship = ship;
    Tween.get(ship)
      .to({ ...place(mist), alpha: 1 }, 1000)
      .to(place(wharf), 9000)
      .call(() => {
        this.moor(type);
        this.setSign(type);
      });
  }

  private playShipOutAnimation({ st, ty, shipType = ty }: ShipState): void {
    this.removeShip();
    const [wharf, sea] = leaves;
    const ship = assign(new Ship(st === ShipPhase.gone ? ty : shipType), place(wharf));
    this.leaving = this.water.add(ship);
    Tween.get(ship)
      .to(place(sea), 10_000)
      .call(() => {
        ship.destroy();
        this.leaving = undefined;
        const flags = moves();
        if (flags) flags.shipOut = false;
        state()?.notify();
      });
  }

  removeShipRelative(): void {
    this.stopCountdown();
    this.setSign(undefined);
    this.removeShip();
    this.leaving?.destroy();
    this.leaving = undefined;
  }
}
