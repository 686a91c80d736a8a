import { button } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { timer, view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { SnowmanRecord } from './messages.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';
import { boxLimit } from './SnowmanModel.ts';

/** The background while there is no snowman. */
const emptyField = 'v1_bg_xrw_jpg';
/** Colours of the number of chests. */
const [atLimit, belowLimit] = ['#ff9a80', '#96e3ae'];

const SnowmanSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 480, bottom: 138 },
    backdrop('bgImg', { ...whole }),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 150 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 210 }),
    group(
      'snowmanGp',
      { ...whole },
      image('snowmanImg', { centerX: 0, bottom: 112, height: '56%' }),
      label('skillLb', { left: 24, right: 24, top: 44, look: 'c lit lines' }),
      group(
        { left: 12, right: 12, bottom: 12, height: 84 },
        frame('ui/plate'),
        label('moveLb', { left: 20, top: 10, width: 250, height: 30, look: 'night b' }),
        label('trpLb', { left: 20, top: 44, width: 250, height: 30, look: 'night b' }),
        label('boxLb', { right: 20, top: 10, width: 240, height: 30, look: 'r night b' }),
        timer('leaveLb', { right: 20, top: 45, look: 'night b' }),
      ),
    ),
    group(
      'waitGp',
      { left: 12, right: 12, bottom: 12, height: 48 },
      frame('ui/plate'),
      timer('startLb', { centerX: 0, centerY: 0, look: 'night b' }),
    ),
    label('nameLb', { left: 24, right: 24, top: 10, height: 34, look: 'c h lit', text: tr(20878) }),
  ),
  footer(
    84,
    label('textLb', { at: [24, 12, 320, 60], look: 'night s lines middle' }),
    button('goBtn', { colour: 'gold', at: [362, 12, 190, 60], label: tr(1743) }),
  ),
);

const model = () => modelOf(ControllerConst.Snowman);

/** The snowman that is out, or how long it takes until the next one comes. */
export class SnowmanView extends viewOf(SnowmanSkin) {
  private readonly leaving = new Ticker(this, (left) => {
    this.leaveLb.text = App.tr(20874, DateUtils.formatByType(1000 * left, 5));
  });
  private readonly coming = new Ticker(this, (left) => {
    this.waitGp.visible = left > 0;
    this.startLb.text = App.tr(20876, DateUtils.formatByType(1000 * left, 5));
  });

  protected override childrenCreated(): void {
    this.goBtn.on('tap', this.go, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { dots: snowman, isAnnounced, isOver } = model()?.actData ?? {};
    this.snowmanGp.visible = this.goBtn.enabled = !!snowman;
    this.goBtn.visible = !isAnnounced;
    this.textLb.text = App.tr(isOver && !snowman ? 20884 : 20879);
    this.waitGp.visible = false;
    this.leaving.start(snowman && new Countdown(model()?.getEndTime()));
    this.coming.start(snowman ? undefined : new Countdown(model()?.getStartTime()));
    if (snowman) this.show(snowman);
    else {
      this.bgImg.source = emptyField;
      this.nameLb.text = App.tr(20878);
    }
  }

  private show({ n, a, x, y, trp, ztrp }: SnowmanRecord): void {
    const { backdrop = '', picture = '', skill = '' } = SnowmanConfig.getViewData(n, a) ?? {};
    const [taken, limit] = [model()?.bn ?? 0, boxLimit()];
    this.bgImg.source = backdrop;
    this.snowmanImg.source = picture;
    this.nameLb.text = SnowmanConfig.getCurrent(1)?.name ?? '';
    this.skillLb.textFlow = StringUtils.formatTextFlow(skill);
    this.moveLb.text = App.tr(
      20872,
      DateUtils.formatByType(1000 * WorldUtils.getMoveTime(x, y, [EffectTypeIds.MoveSpeed]), 1),
    );
    this.trpLb.text = App.tr(20873, `${formatStock(trp)}/${formatStock(ztrp)}`);
    const count = `<font color='${taken >= limit ? atLimit : belowLimit}'>${taken}</font>/${limit}`;
    this.boxLb.textFlow = StringUtils.formatTextFlow(App.tr(20871, count));
  }

  private go(): void {
    const snowman = model()?.actData?.dots;
    if (snowman) jumpToTile(snowman.x, snowman.y, ViewDotType.snowman);
  }
}
