/*
 * Puts a member's question to a pool lead. As a reply can get lost, the wish also says how to find
 * the question among those the lead already has, so that a repeated try need not ask twice.
 */
import { seekAmong } from '~/core/data/lookFirst';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import type { JobPoolQuestion } from '~/domain/entities/JobPoolQuestion';
import { memberWish } from '~/features/providers/memberWish';
import { jobPoolLeadDetailProvider } from './jobPoolProviders';

type NewQuestion = Pick<JobPoolQuestion, 'questionText'> & { readonly leadId: string };

export const askPoolQuestionProvider = memberWish(
  'askPoolQuestion',
  jobPoolRepositoryProvider,
  async (pool, question: NewQuestion): Promise<Pick<JobPoolQuestion, 'questionText'>> => {
    await pool.askQuestion(question.leadId, question.questionText);
    return question;
  },
  (pool, container) =>
    seekAmong<NewQuestion, JobPoolQuestion>({
      // Undefined as long as the lead's detail has no value; `load` gets the questions from the
      // server.
      known: ({ leadId }) => container.read(jobPoolLeadDetailProvider(leadId)).value?.questions,
      load: async ({ leadId }) => (await pool.leadDetail(leadId)).questions,
      // The exact text within one lead decides, since a new question has no id to go by.
      isOf: (asked, { questionText }) => asked.questionText === questionText,
    }),
);
