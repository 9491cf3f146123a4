import help from 'icon:help';
import { useAppContext } from '~/core/router';
import { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { JobPoolQuestion } from '~/domain/entities/JobPoolQuestion';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { askPoolQuestionProvider } from '../askPoolQuestionProvider';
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
  const mayAsk = !isOwn && JobPoolLead.isOpen(lead);
  if (questions.length === 0 && !mayAsk) return null;

  const ask = async () => {
    const questionText = await askQuestion(context);
    const send = context.container.read(askPoolQuestionProvider);
    if (questionText && context.mounted) take(() => send({ leadId: id, questionText }));
  };
  const answer = async (question: JobPoolQuestion) => {
    const given = await askAnswer(context);
    if (given?.text && context.mounted) {
      take((pool) => pool.answerQuestion(question.id, given.text, given.visibility));
    }
  };
  return (
    <Card padding={16} dataKey="pool-questions">
      <Text heading weight={800}>
        Sorular
      </Text>
      <p className={classes.small}>İletişim bilgisi paylaşmadan soru sorabilirsiniz.</p>
      {questions.map((question) => (
        <div key={question.id} className={classes.question}>
          <p>
            {question.questionText} <span className={classes.asker}>{question.askerName}</span>
          </p>
          {JobPoolQuestion.isAnswered(question) && <p className={classes.small}>↳ {question.answerText}</p>}
          {!JobPoolQuestion.isAnswered(question) && isOwn && (
            <Button
              variant="text"
              enabled={enabled}
              onPressed={() => void answer(question)}
              dataKey={`pool-answer-${question.id}`}
            >
              Cevapla
            </Button>
          )}
          {!JobPoolQuestion.isAnswered(question) && !isOwn && <p className={classes.waiting}>Cevap bekleniyor…</p>}
        </div>
      ))}
      {mayAsk && (
        <Button variant="text" icon={help} enabled={enabled} onPressed={() => void ask()} dataKey="pool-ask-question">
          Soru Sor
        </Button>
      )}
    </Card>
  );
}
