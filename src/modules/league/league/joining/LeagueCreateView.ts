import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { button, commonDlg, costLine } from '#common/nodes.ts';
import { writtenIn } from '#common/text/isBlank.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { textInput } from '#engine/input/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueCreateViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5256), dlgHeight: 606 },
    leagueFlag('flag', { at: [34, 62, 140, 140] }),
    label({ at: [190, 64, 368, 28], look: 's muted', text: tr(5258) }),
    group(
      { at: [190, 94, 368, 52] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 2, prompt: tr(5349) }),
    ),
    button('emblemBtn', { colour: 'blue', label: tr(5260), at: [190, 152, 214, 52] }),
    heading({ at: [34, 220, 524, 36] }, tr(5231)),
    group(
      { at: [34, 262, 524, 150] },
      frame('ui/field'),
      textInput('declarationInput', { at: [16, 14, 492, 122], prompt: tr(5083), look: 'lines' }),
    ),
    costLine('cost', { at: [34, 424, 524, 48] }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(5245) }),
      button('foundBtn', { colour: 'gold', label: tr(5256) }),
    ),
  ),
);

/** Founds an alliance. */
export class LeagueCreateView extends viewOf(LeagueCreateViewSkin)<LeagueController> {
  private totemIndex = 0;
  private flagIndex = 0;
  private request: ServerRequest | undefined;
  private readonly nameCheck = new WordCheck(App.tr('联盟名称含有敏感词!'));
  private readonly declarationCheck = new WordCheck(App.tr('联盟宣言含有敏感词!'));

  protected override childrenCreated(): void {
    this.emblemBtn.on('tap', () => App.ViewManager.open(ViewConst.LeagueFlag, this.flagIndex, this.totemIndex, true));
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.foundBtn.on('tap', this.found, this);
    assign(this.nameInput, { text: '', maxChars: LeagueConfig.getStrMaxLength(1) });
    assign(this.declarationInput, { text: '', maxChars: LeagueConfig.getStrMaxLength(2) });
  }

  /** Again with another emblem while it is open: what was written stays. */
  override open(totem: number, flag: number): void {
    super.open();
    this.totemIndex = totem;
    this.flagIndex = flag;
    this.flag.setData(flag, totem);
    const { k, v } = LeagueConfig.getCreateCost();
    this.cost.show(k, v);
  }

  override close(): void {
    super.close();
    this.nameCheck.cancel();
    this.declarationCheck.cancel();
  }

  /** One alliance at a time, whatever was changed while the first request is on its way. */
  private found(): void {
    if (this.request?.waiting) return;
    const [name, declaration] = [writtenIn(this.nameInput), writtenIn(this.declarationInput)];
    if (name === '') {
      say(5033);
      return;
    }
    if (App.gameCfg.platform === PlatformAdapter.baidu && declaration.length <= 1) {
      say('宣言不能为空');
      return;
    }
    const { flagIndex, totemIndex } = this;
    const send = () => {
      this.request = this.applyFunc(LeagueConst.LEAGUE_FOUND_REQ, name, flagIndex, totemIndex, declaration);
      return this.request;
    };
    void this.nameCheck.send(name, () => {
      if (declaration === '') return send();
      void this.declarationCheck.send(declaration, send);
      return undefined;
    });
  }
}
