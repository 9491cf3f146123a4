/*
 * Shows the questions on a lead with their answers, and offers the one action that suits the
 * viewer: the poster answers, others ask. Both actions open a dialog through the app context and
 * hand it a callback, which sends the words through the shared take.
 */
import help from 'icon:help';
import { useAppContext } from '~/core/router';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { JobPoolQuestion } from '~/domain/entities/JobPoolQuestion';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { askAnswer, askQuestion } from './askLeadWords';
import classes from './JobPool.module.css';
import type { LeadSteps } from './useLeadSteps';

interface LeadQuestionsProps {
  lead: JobPoolLead;
  steps: LeadSteps;
}

/** What other workshops want to know before they make an offer. */
export function LeadQuestions({ lead, steps: { enabled, take } }: LeadQuestionsProps) {
  const context = useAppContext();
  const { id, questions, isOwn } = lead;
  // Asking ends when the lead is no longer open, but questions already asked stay visible.
  // Answering is not tied to the open state here.
  const mayAsk = !isOwn && JobPoolLead.isOpen(lead);
  if (questions.length === 0 && !mayAsk) return null;

  // Empty text makes the callback yield true without calling the pool; otherwise it yields
  // whatever take returns. The dialog therefore sees a blank entry as a finished one.
  const ask = () => askQuestion(context, async (text) => !text || take((pool) => pool.askQuestion(id, text)));
  // Works like ask, except that the dialog gives an object. Its text alone decides whether
  // anything is sent, but the whole object goes to the pool.
  const answer = (question: JobPoolQuestion) =>
    askAnswer(context, async (given) => !given.text || take((pool) => pool.answerQuestion(id, question.id, given)));
  // A question is in one of three states: answered, open with a button for the poster, or open
  // with a waiting line for everyone else. The two conditions on isOwn exclude each other, so
  // button and waiting line never appear together.
  return (
    <Card padding={16} dataKey="pool-questions">
      <Text heading weight={800}>
        Sorular
      </Text>
      <Note>İletişim bilgisi paylaşmadan soru sorabilirsiniz.</Note>
      {questions.map((question) => (
        <div key={question.id} className={classes.question}>
          <p>
            {question.questionText} <span className={classes.asker}>{question.askerName}</span>
          </p>
          {JobPoolQuestion.isAnswered(question) && <Note>↳ {question.answerText}</Note>}
          {!JobPoolQuestion.isAnswered(question) && isOwn && (
            <Button
              variant="text"
              enabled={enabled}
              onPressed={() => answer(question)}
              dataKey={`pool-answer-${question.id}`}
            >
              Cevapla
            </Button>
          )}
          {!JobPoolQuestion.isAnswered(question) && !isOwn && <p className={classes.waiting}>Cevap bekleniyor…</p>}
        </div>
      ))}
      {mayAsk && (
        <Button variant="text" icon={help} enabled={enabled} onPressed={ask} dataKey="pool-ask-question">
          Soru Sor
        </Button>
      )}
    </Card>
  );
}
