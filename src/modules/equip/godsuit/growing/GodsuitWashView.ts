/*
 * Rolls new attributes for the position of a piece and lets the player save or drop them. Requests
 * go out from the buttons, and each model update looks the piece up again and redraws. Whether a
 * roll waiting in the model exists for the position decides which buttons are on show. The locks
 * live in the model, by slot number from 1, and last only until this window closes.
 */
import { hearGains } from '#common/costs/hearGains.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { button, commonDlg, costPanels } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { stage } from '#engine/display/Stage.ts';
import { letRest } from '#engine/input/rest.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { GodsuitConst } from '../GodsuitConst.ts';
import type { GodsuitController } from '../GodsuitController.ts';
import type { GodsuitVo } from '../GodsuitVo.ts';
import { godsuitInfo } from '../icons/GodsuitInfoItem.ts';
import { columns, GodsuitWashItem } from './GodsuitWashItem.ts';

/**
 * The saving buttons and the roll button share the foot of the window, and `draw` shows just one
 * of the two sets. The column titles stand at 60 + 34 = 94 and 306 + 34 = 340, right above the
 * level labels of the rows.
 */
const GodsuitWashSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21052) },
    windowMiddle(
      'midGrp',
      { gap: 10 },
      godsuitInfo('info', {}),
      label({ width: 524, look: 's muted lines', text: tr(21057) }),
      heading({ width: 524 }, tr(21053)),
      group(
        { width: 524, height: 24 },
        label({ left: columns.now + 34, look: 's b', text: tr(21054) }),
        label({ left: columns.next + 34, look: 's b', text: tr(21055) }),
      ),
      rowGroup('rows', { row: GodsuitWashItem, flow: 'column', gap: 6 }),
      heading({ width: 524 }, tr(21056)),
      group({ width: 524, height: 72 }, costPanels('costs', { centerX: 0, top: 0 })),
    ),
    group(
      'savingGp',
      { left: 0, right: 0, bottom: 0, height: 112 },
      windowButtons(
        button('cancelBtn', { colour: 'blue', label: tr(21069) }),
        button('saveBtn', { colour: 'gold', label: tr(21070) }),
      ),
    ),
    windowButtons(button('washBtn', { colour: 'gold', label: tr(21037) })),
  ),
);

/** Rolls new attributes for a position of the lord. He may keep the old ones, and lock some beforehand. */
export class GodsuitWashView extends viewOf(GodsuitWashSkin)<GodsuitController> {
  private piece: GodsuitVo | undefined;

  /**
   * Without a piece this is 0.
   */
  private get position(): number {
    return this.piece?.conf.position ?? 0;
  }

  protected override childrenCreated(): void {
    this.washBtn.on('tap', () => {
      const { indexObj } = this.controller.model;
      // A freed slot stays in the object as false, so the keys alone are not enough: with 1 and 3
      // locked and 2 freed again, the filter leaves 1 and 3. Keys are strings and must become
      // numbers first.
      const locked = Object.keys(indexObj).map(Number);
      this.applyFunc(
        GodsuitConst.GODSUIT_SUCC_REQ,
        this.position,
        locked.filter((slot) => indexObj[slot]),
      );
    });
    this.saveBtn.on('tap', this.save, this);
    this.cancelBtn.on('tap', () => this.applyFunc(GodsuitConst.GODSUIT_CANCEL_REQ, this.position));
    hearGains(this, () => this.draw());
  }

  override open(piece: GodsuitVo): void {
    super.open();
    this.piece = piece;
    this.draw();
  }

  override close(): void {
    // The locks are kept by slot and not by position, so without this they would carry over to the
    // next position opened.
    this.controller.model.indexObj = {};
    super.close();
  }

  override updateByModel(): void {
    // Must be read before `draw`, which sets this very flag. The comparison at the end then tells
    // whether the buttons have changed places.
    const wasRolled = this.savingGp.visible;
    this.piece = this.piece && this.controller.model.updateGodsuitVo(this.piece.uid);
    if (this.piece) this.draw();
    else App.ViewManager.closeView(this);
    // Other buttons lie there now: a second tap for the roll would drop it, and one for saving it would pay for the next.
    if (this.savingGp.visible !== wasRolled) letRest(this, 500, stage.touches.lastSpot);
  }

  /**
   * A roll that scores at least as much as the saved attributes is saved at once, an equal one
   * included. With 90 against 100 the player is asked first, and only the callback sends the
   * request.
   */
  private save(): void {
    const { model } = this.controller;
    const callback = () => this.applyFunc(GodsuitConst.GODSUIT_SAVE_REQ, this.position);
    if (model.getWashScore(this.position, true) >= model.getWashScore(this.position)) callback();
    else App.ViewManager.open(ViewConst.CommonTipView, { title: App.tr(7253), contentLb: App.tr(21077), callback });
  }

  private draw(): void {
    const { position, piece } = this;
    const { model } = this.controller;
    if (!piece) return;
    // A roll still waiting for this position counts too, so reopening the window brings back the
    // choice to save or cancel.
    const isRolled = model.sos?.[position] !== undefined;
    this.info.show(piece, model.getWashScore(position));
    this.savingGp.visible = isRolled;
    this.washBtn.visible = !isRolled;
    this.drawSlots();
    fitWindow(this.dlg, this.midGrp);
  }

  /**
   * Kept apart from `draw` because a lock changes only the rows and the price.
   */
  private drawSlots(): void {
    const { position } = this;
    const { model } = this.controller;
    const open = model.nm?.[position] ?? 0;
    // There is a row for each slot up to the configured maximum, open or not. The attributes are
    // listed from 0 but locks and slot numbers count from 1, so the row at 0 reads the lock of
    // slot 1.
    this.rows.data = Array.from({ length: Number.parseInt(GodsuitConfig.getInitValue('max'), 10) }, (_, at) => ({
      attrData: model.sts?.[position]?.polishs[at],
      nextAttrData: model.sos?.[position]?.polishs[at],
      maxNum: open,
      isLock: model.indexObj[at + 1] ?? false,
      index: at + 1,
      toggle: (slot: number) => this.toggle(slot),
    }));
    const prices = [GodsuitConfig.getWashMaterial(open), GodsuitConfig.getWashLockMaterial(model.getWashLockNum())];
    // One price depends on the open slots and the other on the locked ones. A price that is
    // missing or has a count of 0 gets no panel.
    this.costs.show(prices.flatMap((price) => (price?.c ? [[price.id, price.c] as const] : [])));
    this.washBtn.grey = !this.costs.enough;
  }

  /** Locks a slot against the roll, or frees it. One open slot at least must be rolled. */
  private toggle(slot: number): void {
    const { model } = this.controller;
    const isLocked = model.indexObj[slot] ?? false;
    // With four slots open, a third lock passes since 3 is below 4, but a fourth is refused.
    // Freeing a slot is always allowed.
    if (!isLocked && model.getWashLockNum() + 1 >= (model.nm?.[this.position] ?? 0)) {
      say(21060);
      return;
    }
    // Nothing is sent yet. The lock is noted in the model and goes out with the next roll; the
    // redraw shows its new price at once.
    model.indexObj[slot] = !isLocked;
    this.drawSlots();
  }
}
