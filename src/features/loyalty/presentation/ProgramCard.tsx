/*
 * Shows the current loyalty programme with its status, rule and figures, and lets those with the
 * right change it. The card reads from the overview it is given, while the controls send their
 * changes through `useProgramWrite`. Nothing is kept locally: switch and buttons follow the
 * `program` prop, so a change shows once new data arrives.
 */
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { type LoyaltyOverview, LoyaltyProgramInfo } from '~/domain/entities/LoyaltyOverview';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';
import { loyaltyEndConfirmText, loyaltyStatsLine, loyaltyStatusLine } from '../loyaltyTexts';
import { useProgramWrite } from '../useProgramWrite';

/**
 * `program` is passed apart from `overview` because the overview may have none; whoever renders
 * the card has already checked.
 */
interface ProgramProps {
  overview: LoyaltyOverview;
  program: LoyaltyProgramInfo;
}

/** The programme that is running. */
export function ProgramCard({ overview, program, canManage }: ProgramProps & { canManage: boolean }) {
  // `undefined` when the overview lacks the count of applied rewards; the line is then left out.
  const stats = loyaltyStatsLine(overview);
  return (
    <Card padding={16}>
      <Stack gap={12}>
        <Text color={rvTokens.textSecondary}>{loyaltyStatusLine(program)}</Text>
        <Text heading size={18} weight={800}>
          {program.sentence}
        </Text>
        {stats && <p>{stats}</p>}
        {LoyaltyProgramInfo.paused(program) && (
          <p>
            Program duraklatıldı: yeni ödül hakkı doğmaz ve vitrin profilinizde görünmez. Duraklattığınız anda hakkı
            doğmuş araçlar ödülünü {overview.graceDays} gün içinde açılan ilk işte kullanabilir.
          </p>
        )}
        {canManage ? (
          <ProgramControls overview={overview} program={program} />
        ) : (
          <Text color={rvTokens.textSecondary}>Programı yönetmek için «Sadakat programı» yetkisi gerekir.</Text>
        )}
      </Stack>
    </Card>
  );
}

/**
 * Rendered only for members who may manage the programme, so the write hook is not set up for the
 * others. One `saving` flag disables the switch and both buttons, which keeps a second change from
 * being started while the first is under way.
 */
function ProgramControls({ overview, program }: ProgramProps) {
  const context = useAppContext();
  const { saving, write } = useProgramWrite();
  const { id, showOnProfile } = program;
  // Decides both the label and the status that is sent: a paused programme offers "Devam et" and
  // sends 'active', a running one offers "Duraklat" and sends 'paused'.
  const isPaused = LoyaltyProgramInfo.paused(program);

  // Waits for the answer to the question before writing; anything but a yes leaves the programme
  // as it is. The message is built from the overview at the moment of pressing, so it names the
  // vehicles counted there.
  const end = async () => {
    const isMeant = await confirmDestructive(context, {
      title: 'Programı bitir',
      message: loyaltyEndConfirmText(overview),
      label: 'Evet, bitir',
      dataKey: 'loyalty-end-confirm',
    });
    // Ends the programme by the `id` of the render in which the button was pressed, the same one
    // the question was about.
    if (isMeant) write((loyalty) => loyalty.end(id));
  };

  return (
    <>
      <SwitchTile
        flush
        title="Vitrin profilimde göster"
        value={showOnProfile}
        enabled={!saving}
        onChanged={(shown) => write((loyalty) => loyalty.update(id, { showOnProfile: shown }))}
      />
      <Row>
        <Button
          variant="outlined"
          enabled={!saving}
          onPressed={() => write((loyalty) => loyalty.update(id, { status: isPaused ? 'active' : 'paused' }))}
          dataKey="loyalty-pause"
        >
          {isPaused ? 'Devam et' : 'Duraklat'}
        </Button>
        <Button
          variant="outlined"
          color={SignalColor.red}
          enabled={!saving}
          onPressed={() => void end()}
          dataKey="loyalty-end"
        >
          Programı bitir
        </Button>
      </Row>
      <Text size={13}>
        Kuralı değiştirmek için programı bitirip yenisini başlatın; müşterilerin tamamladığı servisler sayılmaya devam
        eder.
      </Text>
    </>
  );
}
