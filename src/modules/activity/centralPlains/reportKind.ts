import { CrossType } from '#modules/mail/mail/MailConst.ts';
import { RpTargetType } from '#modules/mail/mail/RpTargetType.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';

addReportKinds({ [RpTargetType.CentralPlainsReport]: { cross: CrossType.PLAIN_MODE, seenBy: 'attacker' } });
