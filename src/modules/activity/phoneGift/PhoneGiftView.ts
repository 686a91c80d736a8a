/*
 * Builds the dialog in which the player picks an area, types a number and asks for the gift. The
 * chosen area is kept in `area`, and `choose` changes it together with the button's label, so the
 * two agree. A claim is checked against that area before it goes to the controller. The dialog
 * stays open after the request and closes when the answer's notice arrives.
 */
import { button, commonDlg } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { say } from '#common/tips/say.ts';
import { textInput } from '#engine/input/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { isPhoneNumber, PhoneGiftConst, PhoneGiftDistrict } from './PhoneGiftConst.ts';
import type { PhoneGiftController } from './PhoneGiftController.ts';

const { TaiWan, HongKong, Macau, Other } = PhoneGiftDistrict;
/**
 * The names are looked up at each call, and `Other` takes its text by number, unlike the three
 * places.
 */
const nameOf = (district: PhoneGiftDistrict): string =>
  ({ [TaiWan]: App.tr('台湾'), [HongKong]: App.tr('香港'), [Macau]: App.tr('澳门'), [Other]: App.tr(21013) })[district];

/**
 * The district's number sets the row: 3 stands at 8 + 62 * 2 = 132. Buttons of 56 leave a gap of
 * 6, and the fourth ends at 250, inside the panel of 260.
 */
const option = <const District extends PhoneGiftDistrict>(district: District) =>
  button(`areaBtn${district}`, {
    colour: 'blue',
    left: 8,
    right: 8,
    top: 8 + 62 * (district - 1),
    height: 56,
  });

/**
 * The order of the children matters in `optionsGp`: the cover comes before the panel, so it lies
 * under the four options and takes the taps beside them. The group starts hidden.
 */
const PhoneGiftSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(21007), dlgHeight: 478 },
    label({ at: [44, 66, 504, 30], look: 'c b', text: tr(21008) }),
    label({ at: [44, 98, 504, 26], look: 'c s muted', text: tr(21009) }),
    group({ at: [34, 136, 524, 132] }, frame('ui/panel-light')),
    awardList('itemList', { centerX: 0, top: 144, height: 108 }),
    button('areaBtn', { colour: 'blue', at: [34, 284, 170, 56] }),
    image({ source: 'ui/field', at: [216, 284, 342, 56] }),
    textInput('input', { at: [232, 286, 310, 52], prompt: tr(21014) }),
    button('getBtn', { colour: 'gold', label: tr(3024), at: [170, 362, 252, 60] }),
    group(
      'optionsGp',
      { ...whole, visible: false },
      group('coverGp', { ...whole, touchEnabled: true }),
      group({ at: [34, 86, 170, 260] }, frame('ui/popup'), option(1), option(2), option(3), option(4)),
    ),
  ),
);

/** The player chooses where he lives, and leaves his phone number. */
export class PhoneGiftView extends viewOf(PhoneGiftSkin)<PhoneGiftController> {
  private area: PhoneGiftDistrict = TaiWan;

  protected override childrenCreated(): void {
    // The order must follow the numbers of `PhoneGiftDistrict`, since the position plus 1 becomes
    // the district: `areaBtn3` at position 2 stands for 3, Macau.
    const options = [this.areaBtn1, this.areaBtn2, this.areaBtn3, this.areaBtn4];
    for (const [at, option] of options.entries()) {
      const district = (at + 1) as PhoneGiftDistrict;
      option.label = nameOf(district);
      option.on('tap', () => this.choose(district));
    }
    this.areaBtn.on('tap', () => this.showOptions(true));
    this.coverGp.on('tap', () => this.showOptions(false));
    this.getBtn.on('tap', this.claim, this);
    // This also gives the area button its first label, which the skin leaves out.
    this.choose(TaiWan);
  }

  override open(): void {
    super.open();
    this.itemList.showCentred(this.controller.model.getAwards());
  }

  /** The gift has arrived. */
  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.PHONE_GIFT_RES) App.ViewManager.closeView(this);
  }

  private showOptions(isShown: boolean): void {
    this.optionsGp.visible = isShown;
  }

  /**
   * Choosing an area also closes the list. The number already typed is left as it is and is tested
   * against the new area at the claim.
   */
  private choose(area: PhoneGiftDistrict): void {
    this.area = area;
    this.areaBtn.label = nameOf(area);
    this.showOptions(false);
  }

  /**
   * The text is tested just as typed, so a space or a plus sign is refused. Eleven digits fail for
   * Taiwan and pass for the other areas. A refused number brings a message and no request.
   */
  private claim(): void {
    const { text } = this.input;
    if (isPhoneNumber(this.area, text)) this.applyFunc(PhoneGiftConst.PHONE_GIFT_REQ, this.area, text);
    else say(21015);
  }
}
