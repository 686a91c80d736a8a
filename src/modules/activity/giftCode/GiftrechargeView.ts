import { button } from '#common/nodes.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { say } from '#common/tips/say.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { GiftrechargeConst } from './GiftrechargeConst.ts';

const GiftrechargeSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  view(
    { top: 416, bottom: 138 },
    backdrop({ source: 'v1_bg_duihuanma_jpg', ...whole, bottom: 176 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 176, height: 120 }),
    // The picture reaches below its place, and would show beside the card.
    fill({ colour: '#0f1c24', left: 0, right: 0, bottom: 0, height: 176 }),
    group(
      { left: 12, right: 12, bottom: 12, height: 176 },
      frame('ui/panel-light'),
      label({ left: 16, right: 16, top: 10, height: 30, look: 'c b h', text: tr(5700) }),
      label('describeLb', { left: 16, right: 16, top: 42, height: 52, look: 'c s lines muted' }),
      image({ source: 'ui/field', left: 40, right: 40, bottom: 14, height: 56 }),
      textInput('input', { left: 56, right: 56, bottom: 16, height: 52, prompt: tr(5701) }),
    ),
  ),
  footer(84, button('getBtn', { colour: 'gold', label: tr(5702), at: [189, 12, 190, 60] })),
);

/** The page of the event. */
export class GiftrechargeView extends viewOf(GiftrechargeSkin) {
  protected override _resGroup = 'release_10017';

  protected override childrenCreated(): void {
    this.getBtn.on('tap', this.exchange, this);
    this.input.on('submit', this.exchange, this).on('change', this.showButton, this);
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = modelOf(ControllerConst.Giftrecharge)?.actData;
    if (!event) return;
    this.head.show(event);
    this.describeLb.textFlow = StringUtils.formatTextFlow(event.describe);
    this.showButton();
  }

  private showButton(): void {
    this.getBtn.grey = this.input.text === '';
  }

  /** Sends the code as it was typed: the server knows what a code may look like. */
  private exchange(): void {
    const { text } = this.input;
    if (text === '') say(5703);
    else App.ControllerManager.applyFunc(ControllerConst.Giftrecharge, GiftrechargeConst.CDKEY_GETAWARD_REQ, text);
  }
}
