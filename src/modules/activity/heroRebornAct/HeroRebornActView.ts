import { button, tapGroup } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarSettingIds } from '#modules/avatar/profile/AvatarSettingIds.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { HeroRebornActConst } from './HeroRebornActConst.ts';

const HeroRebornActSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  view(
    { top: 416, bottom: 138 },
    backdrop({ source: 'scene/peaks', ...whole }),
    image({ source: 'ui/shade-top', left: 0, right: 0, top: 0, height: 120 }),
    image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 160 }),
    image({ source: 'ui/rays', centerX: 0, centerY: -10, width: 460, height: 460 }),
    label('shareLb', { left: 30, right: 30, top: 14, height: 60, look: 'c lit lines' }),
    tapGroup(
      'heroGrp',
      { centerX: 0, centerY: -10, width: 172, height: 230 },
      image('emptyImg', { source: 'ui/slot-empty', ...whole }),
      image('plusImg', { source: 'ui/sign-plus', centerX: 0, centerY: 0, width: 64, height: 64 }),
      heroCardBase('card', { left: 0, top: 0, scale: 172 / cardSize.width }),
    ),
    label('tipLb', { left: 30, right: 30, bottom: 22, height: 34, look: 'c lit b' }),
  ),
  footer(84, footButtons(12, button('resetBtn', { colour: 'gold', label: tr(20683) }))),
);

const model = () => modelOf(ControllerConst.HeroRebornAct);

const { HeroRebornActTip } = AvatarSettingIds;
/** Whether the lord has said today that he wants no more questions. */
function isNotAsked(): boolean {
  const saved = Number(modelOf(ControllerConst.Avatar)?.getAvatarSettting(HeroRebornActTip));
  return saved > 0 && DateUtils.isSameDay(new Date(saved), new Date(DateUtils.getTime()));
}

function reset(hero: number): void {
  // An event that is over stays in the list for a while.
  if (!model()?.isRunning) say(20141);
  else App.ControllerManager.applyFunc(ControllerConst.HeroRebornAct, HeroRebornActConst.HERORESET_REQ, hero);
}

/** The page of the event. */
export class HeroRebornActView extends viewOf(HeroRebornActSkin) {
  protected override _resGroup = 'release_10059';
  /** 0: none is chosen. */
  private hero = 0;

  protected override childrenCreated(): void {
    this.heroGrp.on('tap', () => App.ViewManager.open(ViewConst.HeroRebornActSelectView));
    this.resetBtn.on('tap', this.ask, this);
    this.resetBtn.on('tapDisabled', () => say(20592));
  }

  override open(): void {
    super.open();
    this.show();
  }

  /** After any news of the event a hero has to be chosen anew: he may have been reset. */
  override updateByModel(_model: BaseModel, notice?: Notice, hero?: number): void {
    this.hero = (notice === HeroRebornActConst.chosen && hero) || 0;
    this.show();
  }

  private show(): void {
    const event = model()?.actData;
    if (!event) return;
    const hero = modelOf(ControllerConst.Hero)?.getHeroById(this.hero);
    this.head.show(event);
    this.shareLb.text = App.tr(20599, event.share);
    this.card.visible = !!hero;
    this.emptyImg.visible = this.plusImg.visible = !hero;
    if (hero) this.card.updateHero(hero);
    this.resetBtn.enabled = !!hero;
    this.tipLb.text = hero ? App.tr(20591, hero.getSkillsLv()) : App.tr(20590);
  }

  /** The question is about the hero of this moment, whatever is chosen when it is answered. */
  private ask(): void {
    const { hero } = this;
    if (isNotAsked()) {
      reset(hero);
      return;
    }
    const checkBoxCallback = () =>
      App.ControllerManager.applyFunc(
        ControllerConst.Avatar,
        AvatarConst.AVATAR_SETTINGUPDATE_REQ,
        HeroRebornActTip,
        DateUtils.getTime(),
      );
    App.ViewManager.open(ViewConst.CommonTipView, {
      contentLb: App.tr(20593),
      checkBoxData: { checkBoxCallback, checkBoxLb: App.tr(3302) },
      callback: () => reset(hero),
    });
  }

  override close(): void {
    super.close();
    this.hero = 0;
  }
}
