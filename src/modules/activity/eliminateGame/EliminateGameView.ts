import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { button, tapGroup } from '#common/nodes.ts';
import type { RewardRecord } from '#common/rewards/CommGetRecordItem.ts';
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { drawButton } from '../games/DrawButton.ts';
import { gameGround } from '../games/nodes.ts';
import { boardSize, type Cell, posOf } from './board.ts';
import { eliminateBoard } from './EliminateBoard.ts';
import { EliminateGameConfig } from './EliminateGameConfig.ts';
import { EliminateGameConst, EliminateGameType } from './EliminateGameConst.ts';
import { pieceImages, side } from './EliminateGameItem.ts';
import { moveOf, wonItem } from './EliminateGameVo.ts';
import type { EliminateGameBody } from './messages.ts';

/** A kind of pieces: its name, and how far its jackpot is. */
const kind = <const Name extends string, const Line extends string, const Title extends string>(
  name: Name,
  [titleName, lineName]: readonly [Title, Line],
  left: number,
  type: EliminateGameType,
) =>
  tapGroup(
    name,
    { at: [left, 8, 180, 76] },
    frame('ui/panel-dark'),
    image({ source: pieceImages[type], at: [6, 14, 48, 48] }),
    label(titleName, { at: [58, 5, 112, 40], look: 'c night x b middle' }),
    label(lineName, { at: [58, 45, 112, 26], look: 'c night s' }),
  );

const boardWidth = boardSize * side;
const { HWJ, XLJ, LJ } = EliminateGameType;

const EliminateGameViewSkin = skin(
  { width: '100%', height: '100%' },
  gameGround(
    { top: 480 },
    kind('leftHeadGp', ['leftNameLb', 'leftLb'], 6, HWJ),
    kind('centerHeadGp', ['centerNameLb', 'centerLb'], 192, LJ),
    kind('rightHeadGp', ['rightNameLb', 'rightLb'], 378, XLJ),
    group(
      'areaGp',
      { left: 8, right: 8, top: 90, bottom: 68 },
      group(
        'frameGp',
        { centerX: 0, centerY: 0, width: boardWidth, height: boardWidth, anchorX: '50%', anchorY: '50%' },
        image({ source: 'ui/panel-dark', left: -6, right: -6, top: -6, bottom: -6 }),
        eliminateBoard('board', { at: [0, 0] }),
      ),
    ),
    button('recordBtn', { colour: 'blue', label: tr(20608), left: 8, bottom: 8, width: 124, height: 50 }),
    label('supplyLb', { left: 136, right: 136, bottom: 18, height: 30, look: 'c lit x' }),
    button('rateBtn', { colour: 'blue', label: tr(20609), right: 8, bottom: 8, width: 124, height: 50 }),
  ),
  footer(128, drawButton('buyBtn', { left: 159, colour: 'gold' })),
);

/** The board is as large as its area lets it be, up to this scale. */
const mostScale = 1.7;

const record = () => modelOf(ControllerConst.EliminateGame)?.actData;

/** The board: a tap chooses a group, and the button clears it. */
export class EliminateGameView extends viewOf(EliminateGameViewSkin) {
  /** A play is on its way, or is being shown. */
  private isLocked = false;

  protected override childrenCreated(): void {
    this.buyBtn.onDraw = () => this.click_buyBtn();
    this.recordBtn.on('tap', () => this.showRecords(App.tr(20607), record()?.getRewardRecord()));
    this.rateBtn.on('tap', this.showRates, this);
    for (const [head, type] of [
      [this.leftHeadGp, HWJ],
      [this.centerHeadGp, LJ],
      [this.rightHeadGp, XLJ],
    ] as const)
      head.on('tap', () => this.showRecords(App.tr(1439), EliminateGameConfig.jackpotObj[type]));
    this.areaGp.on('resize', this.fitBoard, this);
  }

  private fitBoard(): void {
    const { width, height } = this.areaGp;
    this.frameGp.scale = Math.min(mostScale, (height - 12) / boardWidth, (width - 12) / boardWidth);
  }

  override open(): void {
    super.open();
    this.fitBoard();
    this.updateView();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, detail?: unknown): void {
    if (notice === EliminateGameConst.selectItem) {
      if (!this.isLocked) this.board.select(detail as Cell);
      return;
    }
    if (notice === ProtoType.ELIMINATE_RES) this.show(detail as EliminateGameBody);
    this.updateView();
  }

  private updateView(): void {
    const event = record();
    if (!event) return;
    const { supply, fragmen, eliminateSumObj, costData } = EliminateGameConfig;
    this.supplyLb.text = App.tr(20606, `${ItemConfig.getItemName(supply.k)} ×${supply.v}`);
    [this.leftNameLb.text, this.rightNameLb.text, this.centerNameLb.text] = [
      fragmen[0] ?? '',
      fragmen[1] ?? '',
      fragmen[2] ?? '',
    ];
    for (const [label, type] of [
      [this.leftLb, HWJ],
      [this.rightLb, XLJ],
      [this.centerLb, LJ],
    ] as const) {
      const needed = eliminateSumObj[type];
      label.text = needed ? App.tr(20610, (event.completionObj[type] ?? 0) % needed, needed) : App.tr(20509);
    }
    const free = event.getFreeTime();
    this.buyBtn.show({
      label: App.tr(11158),
      price: { k: costData.costID, v: costData.costNum },
      free: free > 0 ? App.tr(20234, free) : undefined,
      enabled: event.actState !== ActState.over && !this.isLocked,
    });
    if (!this.isLocked) this.board.rest(event.chessList);
  }

  // ---- a play ----

  private click_buyBtn(): void {
    const { RMList } = this.board;
    if (RMList.length === 0) {
      say(20611);
      return;
    }
    const pos = posOf(RMList);
    const { costID: k, costNum: v } = EliminateGameConfig.costData;
    if (record()?.getFreeTime()) this.send(pos);
    else askPrice({ k, v }, 12138, () => this.send(pos));
  }

  private set isCanTouch(canTouch: boolean) {
    this.isLocked = !canTouch;
    this.board.touchChildren = canTouch;
    this.updateView();
  }

  private send(pos: string): void {
    this.isCanTouch = false;
    const play = App.ControllerManager.applyFunc(ControllerConst.EliminateGame, EliminateGameConst.ELIMINATE_REQ, pos);
    // Refused, or lost with the connection: nothing falls.
    void play?.done().then(() => {
      if (this.isShow() && !this.board.isFalling) this.isCanTouch = true;
    });
  }

  private show({ drop = [], fill = [], ob = [], point }: EliminateGameBody): void {
    const end = () => this.openCommGetRewardView(ob, point ?? record()?.score ?? 0);
    // Who has left the tab meanwhile and come back sees the new board at once: nothing is chosen there that could vanish.
    if (this.isLocked) this.board.play([...drop, ...fill].map(moveOf), end);
    else end();
  }

  private openCommGetRewardView(prizes: NonNullable<EliminateGameBody['ob']>, score: number): void {
    const { k, v } = EliminateGameConfig.supply;
    ItemUtils.showItems([{ k: Number(k), v: Number(v) }]);
    App.ViewManager.open(ViewConst.CommGetRewardView, {
      awardItems: prizes.map((prize) => {
        const { serverVo, ...item } = wonItem(prize);
        return { item, ...(serverVo && { serverVo }) };
      }),
      viewLayout: 1,
      tipLb: App.tr(20612, score),
      closeCallback: () => {
        if (this.isShow()) this.isCanTouch = true;
      },
    });
  }

  // ---- what else there is to know ----

  private showRecords(title: string, itemDataList: readonly RewardRecord[] = []): void {
    App.ViewManager.open(ViewConst.CommGetRecordView, { title, itemDataList });
  }

  private showRates(): void {
    const { fragmen, weight } = EliminateGameConfig;
    App.ViewManager.open(ViewConst.CommonTipView, {
      title: App.tr(20613),
      topLb: App.tr(20614),
      contentLb: App.tr(20615, ...[0, 2, 1].flatMap((at) => [fragmen[at], weight[at]])),
      viewLayout: 1,
    });
  }
}
