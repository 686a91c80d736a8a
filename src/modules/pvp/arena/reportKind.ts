import { RpTargetType } from '#modules/mail/mail/RpTargetType.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';

addReportKinds({ [RpTargetType.ARENA]: { seenBy: 'attacker' } });
