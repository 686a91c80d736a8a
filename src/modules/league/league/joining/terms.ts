import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { LeagueVo } from '../records/LeagueVo.ts';

/** `LeagueVo.apply`: who may join. */
export const joinMode = { byApproval: 1, free: 2 } as const;

const [met, missed] = ['#2ba532', '#bf4949'];

type Line = readonly [label: Label, text: number];

const me = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo();

/** Whether the player has the power and the level that an alliance asks for. */
export function meetsLimits({ limitScore, limitLv }: Pick<LeagueVo, 'limitScore' | 'limitLv'>): boolean {
  const { s = 0, lv = 0 } = me() ?? {};
  return s >= limitScore && lv >= limitLv;
}

/** The power and the level that an alliance asks for, red where the player has less. */
export function showLimits({ limitScore, limitLv }: LeagueVo, power: Line, level: Line): void {
  const lord = me();
  const show = ([label, text]: Line, limit: number, own = 0) =>
    assign(label, { text: App.tr(text, formatStock(limit)), colour: limit > own ? missed : met });
  show(power, limitScore, lord?.s);
  show(level, limitLv, lord?.lv);
}
