import type { AppContext } from '~/core/router';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { poolFailure } from '../poolFailure';
import { type LeadReport, ReportSheet } from './ReportSheet';

const failed = poolFailure('Şikayet gönderilemedi. Lütfen tekrar deneyin.');

/** Tells the platform what is wrong with a lead, and the member how that went, wherever they are by then. */
export function useReport(context: AppContext, leadId: string) {
  const { save } = useSave();
  return () => {
    const pool = context.container.read(jobPoolRepositoryProvider);
    void showAppSheet<LeadReport>(context, <ReportSheet />, ({ reason, note }) => {
      const send = async () => {
        await pool.reportLead(leadId, reason, note);
        showSaveSuccess(context, 'Şikayetiniz alındı; platform inceleyecek.');
      };
      return save(send, { failed });
    });
  };
}
