import { formatLevel } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { TrapRow } from '#modules/build/build/tables/rows.ts';

const mail = () => modelOf(ControllerConst.Mail);
const dot = (isLit: boolean | undefined): number => (isLit ? 1 : 0);

/** The red dots of the mail, each 1 or 0, and small things that its screens share. */
export const MailUtil = {
  getBoxRed: (): number => dot(mail()?.hasUnRead() || mail()?.getHasUnGet()),
  attRed: (): number => dot(mail()?.getUnReadAttReportRead()),
  defRed: (): number => dot(mail()?.getUnReadDefReportRead()),
  detRed: (): number => dot(mail()?.getUnReadDetReportRead()),
  getReportRed: (): number => MailUtil.attRed() || MailUtil.defRed() || MailUtil.detRed(),

  getTrapNameById(id: number): string {
    const trap = BuildConfig.trap[id];
    return trap ? `${formatLevel(trap.level)}${App.tr(3609)}${trap.name}` : '';
  },

  getTrapByType: (type: number): TrapRow | undefined =>
    Object.values(BuildConfig.trap).find((trap) => trap.type === type),

  isPlayerFightById: (id: number | undefined): boolean =>
    !!id && id === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id,
};
