import { button, commonDlg } from '#common/nodes.ts';
import { isBlank } from '#common/text/isBlank.ts';
import { say } from '#common/tips/say.ts';
import { textInput } from '#engine/input/nodes.ts';
import type { TextInput } from '#engine/input/TextInput.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailConfig } from '#modules/mail/records/MailConfig.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueMailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5080), dlgHeight: 666 },
    label({ at: [40, 60, 300, 30], look: 'b', markup: tr(5081) }),
    label('leftLb', { at: [330, 60, 222, 30], look: 'r s muted' }),
    label({ at: [40, 92, 110, 52], look: 'b', markup: tr(5082) }),
    group(
      { at: [150, 92, 408, 52] },
      frame('ui/field'),
      textInput('titleInput', { left: 14, right: 80, top: 0, bottom: 2, prompt: tr(5083) }),
      label('titleCountLb', { right: 12, width: 70, top: 0, height: 50, look: 'r x muted' }),
    ),
    group(
      { at: [34, 156, 524, 316] },
      frame('ui/field'),
      textInput('contentInput', { at: [16, 14, 492, 266], prompt: tr(5083), look: 'lines' }),
      label('contentCountLb', { right: 14, width: 120, bottom: 8, height: 24, look: 'r x muted' }),
    ),
    button('emojiBtn', { face: 'chat/smile', at: [38, 482, 50, 50] }),
    windowButtons(button('sendBtn', { colour: 'gold', label: tr(5087) })),
  ),
);

/** A letter to all members. */
export class LeagueMailView extends viewOf(LeagueMailSkin)<LeagueController> {
  private current: TextInput | undefined;
  private request: ServerRequest | undefined;

  protected override childrenCreated(): void {
    this.setResGp('release_leaguemail');
    this.titleInput.maxChars = Number(MailConfig.getInitValue('titleMaxNum'));
    this.contentInput.maxChars = Number(MailConfig.getInitValue('contentMaxNum'));
    for (const input of [this.titleInput, this.contentInput]) {
      input.on('focus', () => {
        this.current = input;
      });
      input.on('change', this.showCounts, this);
    }
    this.emojiBtn.on('tap', () => {
      const field = this.current ?? this.titleInput;
      App.ViewManager.open(ViewConst.EmojiView, this.emojiBtn, field, field.maxChars);
    });
    this.sendBtn.on('tap', this.send, this);
  }

  override open(): void {
    super.open();
    this.titleInput.text = this.contentInput.text = '';
    this.current = undefined;
    this.showCounts();
    const left = Number(LeagueConfig.getInitValue('mailTimes')) - (this.controller.model.league?.dm ?? 0);
    this.leftLb.text = App.tr(left > 0 ? 5085 : 5086, left);
    this.sendBtn.enabled = left > 0;
  }

  private showCounts(): void {
    const count = ({ text, maxChars }: TextInput) => App.tr(5084, text.length, maxChars);
    this.titleCountLb.text = count(this.titleInput);
    this.contentCountLb.text = count(this.contentInput);
  }

  /** No second letter goes out while the first is on its way, whatever was changed in it. */
  private send(): void {
    const [title, content] = [this.titleInput.text, this.contentInput.text];
    if (isBlank(title)) say(5089);
    else if (isBlank(content)) say(5091);
    else if (!this.request?.waiting) this.request = this.applyFunc(LeagueConst.LEAGUE_EMAIL_SEND_REQ, title, content);
  }
}
