import { button, commonDlg } from '#common/nodes.ts';
import { writtenIn } from '#common/text/isBlank.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { checkBox } from '#engine/controls/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { joinMode } from '../joining/terms.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';

const digits = <const Name extends string>(name: Name, top: number, maxChars: number) =>
  group(
    { at: [220, top, 160, 52] },
    frame('ui/field'),
    textInput(name, { left: 12, right: 12, top: 0, bottom: 2, look: 'r', allow: '0-9', maxChars }),
  );

const LeagueJoinSettingViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5261), dlgHeight: 618 },
    heading({ at: [34, 62, 524, 36] }, tr(5231)),
    group(
      { at: [34, 104, 524, 128] },
      frame('ui/field'),
      textInput('declarationInput', { at: [16, 14, 492, 100], prompt: tr(5083), look: 'lines' }),
    ),
    heading({ at: [34, 246, 524, 36] }, tr(5262)),
    label({ at: [44, 292, 170, 52], look: 'b', text: tr(5263) }),
    digits('powerInput', 292, 7),
    label({ at: [390, 292, 160, 52], look: 'muted', text: tr(5264) }),
    label({ at: [44, 352, 170, 52], look: 'b', text: tr(5265) }),
    digits('levelInput', 352, 3),
    checkBox('approvalBox', { at: [40, 416, 510, 56], label: tr(5266), look: 'b' }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(5245) }),
      button('okBtn', { colour: 'gold', label: tr(5246) }),
    ),
  ),
);

/** The power is written in units of this. */
const unit = 10_000;

/** Who may join the alliance, and what it tells them. */
export class LeagueJoinSettingView extends viewOf(LeagueJoinSettingViewSkin)<LeagueController> {
  /** The power that the field showed as it opened: it may be no multiple of the unit. */
  private shownLimit = 0;

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.save, this);
  }

  override open(): void {
    super.open();
    const { league } = this.controller.model;
    if (!league) return;
    assign(this.declarationInput, { text: league.ww, maxChars: LeagueConfig.getStrMaxLength(2) });
    this.levelInput.text = league.limitLv;
    this.shownLimit = league.limitScore;
    this.powerInput.text = this.shownLimit / unit;
    this.approvalBox.selected = league.apply === joinMode.byApproval;
  }

  private save(): void {
    const level = Number.parseInt(this.levelInput.text, 10);
    const power = Number.parseInt(this.powerInput.text, 10);
    if (!(level >= 0)) say(5296);
    else if (!(power >= 0)) say(5297);
    else {
      const isAsShown = this.powerInput.text === String(this.shownLimit / unit);
      const mode = this.approvalBox.selected ? joinMode.byApproval : joinMode.free;
      const limit = isAsShown ? this.shownLimit : power * unit;
      this.applyFunc(LeagueConst.LEAGUE_OPTION_REQ, writtenIn(this.declarationInput), mode, level, limit);
    }
  }
}
