import { stage } from '#engine/display/Stage.ts';
import { prepareNodes } from '#engine/display/spareNodes.ts';
import { loadWhenIdle, whenIdle } from '#engine/idle.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { canvasesAhead } from '#engine/text/canvases.ts';
import type { Face } from '#engine/text/fonts.ts';
import { textWidth } from '#engine/text/measure.ts';
import { paintAhead } from '#engine/text/paintAhead.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SceneConsts } from '../ids/SceneConsts.ts';
import { SetOpt } from '../ids/SetOpt.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { modelOf } from '../modelOf.ts';
import { commonEffects, SoundConst } from '../sound/SoundConst.ts';
import type { ViewId } from '../view/Screens.ts';

const faces: readonly Face[] = [
  { font: 'body', weight: 700 },
  { font: 'body', weight: 800 },
  { font: 'title', weight: 700 },
];

/** Styles that nearly every screen has. More would not stay in the browser's memory. */
const looks = ['lit x', 'title', 'lit', 'button', 'lit s', 'button gold', 's', 'lit h', 'x', ''];
/** What numbers are written with, in every order. */
const digits = [...'0123456789 ,.:/+-%KM'];
/** Lines that are measured in one go, without a frame being late. */
const lot = 300;

/** As many of the lord's heroes as his list shows at once. */
const cards = 24;

/**
 * What the bottom bar and the first quests lead to, the likeliest first, and behind each the page that it shows then. Only screens whose `childrenCreated` asks for nothing that
 * changes: they are made long before they open.
 */
export const screens: readonly ViewId[] = [
  ViewConst.HeroMain,
  ViewConst.BuildUpgrade,
  ViewConst.Embattle,
  ViewConst.HeroDetail,
  ViewConst.HeroAttr,
  ViewConst.ChatMain,
  ViewConst.WorldChat,
  ViewConst.PackMainView,
  ViewConst.Battle,
  ViewConst.MissionMain,
  ViewConst.MissionBase,
  ViewConst.Mail,
  ViewConst.SocialMain,
  ViewConst.RecruitHeroView,
  ViewConst.ShopMain,
  ViewConst.ActivityMain,
  ViewConst.SevenDay,
  ViewConst.LeagueActive,
  ViewConst.LeagueActTask,
  ViewConst.HospitalView,
  ViewConst.ArenaMain,
  ViewConst.ArenaChallenge,
];

/** What the first screens would have to wait for is done while the player looks at his city. */
export function workAhead(): void {
  for (const job of canvasesAhead) whenIdle(job);
  whenIdle(prepareNodes);
  for (const look of looks) whenIdle(() => paintAhead(look, stage.density));
  const numbers = digits.map((one) => digits.map((other) => one + other).join(''));
  const lines = [...numbers, ...Object.values(App.localStrings).join('\n').split('\n')];
  // Widths are known by pairs of letters, and these lines have nearly all that there are.
  for (const face of faces)
    for (let from = 0; from < lines.length; from += lot)
      whenIdle(() => {
        for (const line of lines.slice(from, from + lot)) textWidth(line, face, 1);
      });
  const lord = modelOf(ControllerConst.Avatar);
  const hasLeft = () =>
    modelOf(ControllerConst.Avatar) !== lord || App.SceneManager.getCurrScene() === SceneConsts.SELECTSERVER;
  for (const id of screens) {
    const steps = App.ViewManager.makeAhead(id);
    whenIdle(() => !(hasLeft() ? steps.return(undefined) : steps.next()).done);
  }
  const hasMusic = modelOf(ControllerConst.Set)?.getOptState(SetOpt.BGM_MUSIC);
  const battleMusic = hasMusic ? [SoundConst.battle_bgm_1, SoundConst.battle_bgm_2] : [];
  const heroes = modelOf(ControllerConst.Hero)?.getRecruitedHeros().slice(0, cards) ?? [];
  const portraits = heroes.map(({ imgcard }) => imgcard);
  // The city shows few icons, most screens many. The ribbon hangs over every finished quest and won battle.
  void loadWhenIdle([
    ...commonEffects,
    ...resources.filesOf('icons'),
    'festival/ribbon-red',
    ...portraits,
    ...battleMusic,
  ]);
}
