import { CrossType } from '#modules/mail/mail/MailConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';

addReportKinds({ [RpTargetType.CentralPlainsReport]: { cross: CrossType.PLAIN_MODE, seenBy: 'attacker' } });
