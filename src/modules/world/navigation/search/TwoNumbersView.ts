import { digitKeys, keypad } from '#common/counts/CaculatorSkin.ts';
import { popupDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import type { Label } from '#engine/display/Label.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { WorldController } from '../../main/WorldController.ts';

const field = <const Name extends string, const Words extends string, const Mark extends string>(
  name: Name,
  words: Words,
  mark: Mark,
  x: number,
) =>
  group(
    name,
    { at: [x, 86, 170, 62], touchEnabled: true },
    frame('ui/field-dark'),
    image(mark, { source: 'ui/slot-chosen', left: -5, right: -5, top: -5, bottom: -5 }),
    label(words, { ...whole, look: 'c h night' }),
  );

const WorldPosKeyBoardViewSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { dlgHeight: 500 },
    label('xTitleLb', { at: [32, 86, 44, 62], look: 'c h night gilt' }),
    field('xGroup', 'xLb', 'xSelectImg', 80),
    label('yTitleLb', { at: [266, 86, 48, 62], look: 'c h night gilt' }),
    field('yGroup', 'yLb', 'ySelectImg', 318),
    keypad(),
  ),
);

/** A keypad for two numbers side by side. Digits go into the field that is marked. */
export abstract class TwoNumbersView extends viewOf(WorldPosKeyBoardViewSkin)<WorldController> {
  protected maxNumLimit = 0;
  private currSelect: 0 | 1 = 0;

  /** Text id of what the last key does. */
  protected abstract readonly deed: number;
  protected abstract confirm(first: number, second: number): void;

  protected get selected(): Label {
    return this.currSelect === 0 ? this.xLb : this.yLb;
  }

  protected override childrenCreated(): void {
    for (const [digit, key] of digitKeys(this).entries()) key.on('tap', () => this.type(digit));
    this.xGroup.on('tap', () => this.select(0));
    this.yGroup.on('tap', () => this.select(1));
    this.deleteBtn.label = App.tr(3106);
    this.sureBtn.label = App.tr(this.deed);
    this.sureBtn.on('tap', () => this.confirm(Number(this.xLb.text), Number(this.yLb.text)));
    this.deleteBtn.on('tap', () => {
      this.selected.text = 0;
    });
  }

  protected select(field: 0 | 1): void {
    this.currSelect = field;
    this.xSelectImg.visible = field === 0;
    this.ySelectImg.visible = field === 1;
  }

  protected refuseDigit(): void {
    say(10092, this.maxNumLimit);
  }

  protected isInRange = (value: number): boolean => value >= 1 && value <= this.maxNumLimit;

  private type(digit: number): void {
    const typed = Number(`${this.selected.text}${digit}`);
    if (typed > this.maxNumLimit) this.refuseDigit();
    else this.selected.text = typed;
  }
}
