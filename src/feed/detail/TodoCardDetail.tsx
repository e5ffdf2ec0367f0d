import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Loader } from '#/ui/kit/Loader';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { CardSurroundingsProvider } from '../CardSurroundings';
import { ShownCard } from './ShownCard';
import { useShownCard } from './useShownCard';

/** One card in full: the one behind which the thing stands that the address names. */
export function TodoCardDetail({ params }: RouteViewProps<'app.toDo.cardDetail'>) {
  const { formatMessage } = useIntl();
  const { card, canRetry, load } = useShownCard(params.type, params.announcementId);
  const isLoading = useAppSelector(({ todo }) => todo.isLoadingCard);
  return (
    <Boundaries>
      <BodyClassName className="main-active main-padding" />
      <MainPanel className="qvr-announcement-manage">
        {card && (
          <CardSurroundingsProvider>
            <ShownCard card={card} />
          </CardSurroundingsProvider>
        )}
        {!card && <BackTitleMenu />}
        {!card && isLoading && <Loader size="large" />}
        {!card && !isLoading && (
          <AgentSpeech
            isAlone
            mood="sorry"
            bubbles={[
              formatMessage({ id: 'message.i_could_not_locate_what_you_are_looking_for' }),
              canRetry ? <TryAgainButton onTry={load} /> : null,
            ]}
          />
        )}
      </MainPanel>
    </Boundaries>
  );
}
