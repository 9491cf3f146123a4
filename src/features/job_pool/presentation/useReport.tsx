import { useSave } from '~/core/data/useSave';
import type { AppContext } from '~/core/router';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showSaveSuccess } from '~/core/widgets/showAppSnack';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { poolFailure } from '../poolFailure';
import { type LeadReport, ReportSheet } from './ReportSheet';

const failed = poolFailure('Şikayet gönderilemedi. Lütfen tekrar deneyin.');

/** Tells the platform what is wrong with a lead, and the member how that went, wherever they are by then. */
export function useReport(context: AppContext, leadId: string) {
  const { save } = useSave();
  return async () => {
    const report = await showAppSheet<LeadReport>(context, <ReportSheet />);
    if (!report || !context.mounted) return;
    const pool = context.container.read(jobPoolRepositoryProvider);
    const send = async () => {
      await pool.reportLead(leadId, report.reason, report.note);
      showSaveSuccess(context, 'Şikayetiniz alındı; platform inceleyecek.');
    };
    void save(send, { failed });
  };
}
