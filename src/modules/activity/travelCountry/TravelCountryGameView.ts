import { askPrice } from '#common/alerts/askPrice.ts';
import { toPair } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { TravelBody, TravelCell, TravelPrize } from './messages.ts';
import { TravelCountryConst } from './TravelCountryConst.ts';
import { placeOf, TravelCountryGameSkin } from './TravelCountryGameSkin.ts';
import { lastCell, type TravelCountryVo } from './TravelCountryVo.ts';
import type { TravelGameItem } from './TravelGameItem.ts';

/** Milliseconds from cell to cell. */
const step = 300;
/** Signs after which the gifts along the road are others. */
const changesRoad = [4, 5];
/** What the table says of a stopped throw and of a whole round, in `desc7` and `desc8`. */
const [stopped, round] = [7, 8];

const record = () => modelOf(ControllerConst.TravelCountry)?.actData;

/** The board: the die is thrown, and the lord's head walks along the road. */
export class TravelCountryGameView extends viewOf(TravelCountryGameSkin) {
  private cells: readonly TravelGameItem[] = [];
  /** Where the next walk begins. */
  private at = 0;
  /** The event was not over when the board was opened. */
  private isOpenEvent = true;
  /** From a throw until all of it has been seen. */
  private isBusy = false;
  private isPlaying = false;

  protected override childrenCreated(): void {
    this.cells = this.boardGp.children.filter((part): part is TravelGameItem => part.name.startsWith('item'));
    for (const cell of this.cells) cell.on('tap', () => cell.cell && this.showItemTips(cell.cell));
    this._btnBuy.onDraw = () => this.onBuy();
  }

  override open(): void {
    super.open();
    const event = record();
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (lord) this.headIcon.setAvatarInfo(lord);
    if (!event) return;
    const { k, v } = toPair(event.row?.extra ?? '');
    this._dec.text = App.tr(20233, `${ItemConfig.getItemName(k)} ×${v}`);
    this.isOpenEvent = event.actState !== ActState.over;
    this.showDie(event.dice || 6);
    this.showPlace(event);
    this.updateGame(event);
  }

  /** A throw whose reply was lost has moved him all the same. */
  override dataReloaded(): void {
    const event = record();
    if (event && !this.isPlaying) this.showPlace(event);
  }

  private showPlace(event: TravelCountryVo): void {
    this.at = event.nowPos;
    this.setHeadPoint(this.at);
    this.drawBoard(event);
  }

  override updateByModel(_model?: BaseModel, notice?: Notice, body?: unknown): void {
    const event = record();
    if (!event) return;
    if (notice === ProtoType.ACTIVITY_REFRESH_PUSH && !this.isPlaying) this.drawBoard(event);
    if (notice === ProtoType.ACTIVITY_RESET_PUSH && !this.isPlaying) this.showPlace(event);
    this.updateGame(event);
    if (notice === ProtoType.TRAVEL_RES) this.showEff((body ?? {}) as TravelBody);
  }

  private drawBoard({ roadMap }: TravelCountryVo): void {
    for (const [place, cell] of roadMap.entries()) this.cells[place]?.updateItem(cell);
  }

  private updateGame(event: TravelCountryVo): void {
    const free = event.freeLeft;
    this._btnBuy.show({
      label: App.tr(20222),
      price: event.price,
      free: free > 0 ? App.tr(20234, free) : undefined,
      enabled: this.isOpenEvent && !this.isBusy,
    });
  }

  // ---- a throw ----

  private onBuy(): void {
    const event = record();
    if (!event) return;
    const { k, v } = event.price;
    if (event.freeLeft > 0 || getItemCount(k) >= v) void this.throwDie();
    // He has too little: the question leads to where there is more.
    else askPrice(event.price, 1479, () => this.throwDie());
  }

  private async throwDie(): Promise<void> {
    for (const cell of this.cells) cell.closeEff();
    this._touziImg.visible = false;
    this.at = record()?.start ?? 0;
    this.setBusy(true);
    await App.ControllerManager.applyFunc(ControllerConst.TravelCountry, TravelCountryConst.TRAVEL_GAME_REQ)?.done();
    // The throw was refused, or lost with the connection.
    if (this.isPlaying || !this.isShow()) return;
    this._touziImg.visible = true;
    this.setBusy(false);
  }

  private setBusy(isBusy: boolean): void {
    this.isBusy = isBusy;
    this._clickGp.visible = isBusy;
    const event = record();
    if (event) this.updateGame(event);
  }

  private showEff(thrown: TravelBody): void {
    this.isPlaying = true;
    this.setBusy(true);
    const { _effectGtp: holder } = this;
    const roll = () =>
      App.MCUtils?.addUIEffect(holder, 'zhuansaizi', 250, 214, 2, { onComplete: () => this.showResult(thrown) });
    App.MCUtils?.addUIEffect(holder, 'paosaizi', 20, 100, 1, { onComplete: roll });
  }

  private showResult(thrown: TravelBody): void {
    this.showDie(thrown.dice);
    const { stunTimes, result = [] } = thrown;
    if (stunTimes !== undefined) this.tell(stopped, stunTimes + 1, undefined, () => this.end());
    else this.showHeadMove(result[0], result[1]);
  }

  private showDie(face: number | undefined): void {
    if (face) this._touziImg.source = `hd_mc_touzi1_0${face}_png`;
    this._touziImg.visible = true;
  }

  /** `next`: the move to which a sign leads. */
  private showHeadMove(move: TravelCell | undefined, next?: TravelCell): void {
    if (!move) {
      this.end();
      return;
    }
    const distance = Math.abs(move.pos - this.at);
    const way = Math.sign(move.pos - this.at);
    const landed = () => this.land(move, next);
    const walk = () => {
      this.at += way;
      this.setHeadPoint(this.at);
    };
    if (distance === 0) landed();
    else App.TimerManager.doTimer(step, distance, walk, this._headGp, landed);
  }

  private setHeadPoint(place: number): void {
    assign(this._headGp, placeOf(place));
  }

  private land(move: TravelCell, next: TravelCell | undefined): void {
    const { pos, id, reward = [] } = move;
    const arrive = (place: number) => {
      const event = record();
      if (event) this.drawBoard(event);
      this.cells[place]?.showEff();
      ItemUtils.showItems(reward);
      this.end();
    };
    this.at = pos === lastCell ? 0 : pos;
    if (pos === lastCell) this.tell(round, undefined, reward[0], () => arrive(0));
    else if (id > 0) {
      this.tell(id, move.move, undefined, () => {
        const event = record();
        if (event && changesRoad.includes(id)) this.drawBoard(event);
        // A second move ends where it ends, whatever stands there.
        this.showHeadMove(next && { ...next, id: 0 });
      });
    } else arrive(pos);
  }

  private end(): void {
    this.isPlaying = false;
    this.setBusy(false);
  }

  // ---- signs ----

  /** `handler` plays on, unless the lord has left the board meanwhile. */
  private tell(id: number, move?: number, prize?: TravelPrize, handler?: () => void): void {
    App.ViewManager.open(ViewConst.TravelTips, {
      content: record()?.row?.[`desc${id}`] ?? '',
      move,
      itemVo: prize && { id: prize.k, c: prize.v },
      handler: () => this.isShow() && handler?.(),
    });
  }

  private showItemTips({ pos, id, move, reward = [] }: TravelCell): void {
    const [first] = reward;
    if (pos === lastCell) this.tell(round, move, first);
    else if (id > 0) this.tell(id, move);
    else if (first) showDetail(first.k);
  }

  /** What is still to be seen of a throw is dropped: the next time the board shows how it stands. */
  override close(): void {
    super.close();
    for (const clip of ['paosaizi', 'zhuansaizi']) App.MCUtils?.removeEffect(this._effectGtp, clip);
  }
}
