import { Fragment, type ComponentProps, type ComponentType, type ElementType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { Columns } from '../Columns';
import { createKeys } from '../createKeys';
import styles from './Dashboard.module.css';
import { DASHBOARD_WIDGETS } from './dashboardWidgets';
import type { DashboardWidgetConfig, WidgetSettings } from './records';
import { WidgetErrorBox } from './WidgetErrorBox';

export interface DashboardProps extends ComponentProps<'div'> {
  readonly config?: readonly DashboardWidgetConfig[];
  /** What holds the widgets. */
  readonly as?: ElementType;
}

/**
 * Charts, lists and numbers, one widget for each record:
 *
 * `<Dashboard config={[{ widget: 'pie', title: 'Channels', data: [{ id: 'Web', value: 12 }] }]} />`
 */
export function Dashboard({ config, as: Container = Columns, className, ...rest }: DashboardProps) {
  const { formatMessage } = useIntl();
  const shared = findSharedFailure(config);
  const keys = createKeys(config?.map(({ title = '', widget }) => `${title} ${widget}`) ?? []);
  return (
    <Boundaries>
      {shared && (
        <LoadFailure
          header={formatMessage({
            id: shared.state === 'failed' ? 'ui.load.failed' : 'console.page.outdated',
          })}
          className={styles.failure}
          onTry={shared.onRetry}
        />
      )}
      {shared?.state !== 'failed' && (
        <Container
          {...rest}
          data-component="Dashboard"
          className={classNames(styles.dashboard, className)}
        >
          {config ? (
            config.map((record, index) => (
              <div key={keys[index]} className={styles.widget}>
                {drawWidget(shared ? { ...record, state: 'ready' } : record)}
              </div>
            ))
          ) : (
            <em>{formatMessage({ id: 'console.dashboard.no_config' })}</em>
          )}
        </Container>
      )}
    </Boundaries>
  );
}

/** One sentence is enough for what has happened to all widgets. */
function findSharedFailure(
  config: readonly DashboardWidgetConfig[] = [],
): DashboardWidgetConfig | undefined {
  const [first, ...others] = config;
  const isFailure = first?.state === 'failed' || first?.state === 'outdated';
  const isShared = others.length > 0 && others.every(({ state }) => state === first?.state);
  return isFailure && isShared ? first : undefined;
}

function drawWidget({ widget, ...settings }: DashboardWidgetConfig) {
  if (Object.hasOwn(DASHBOARD_WIDGETS, widget)) {
    // Whether its data have the right shape, only the caller knows.
    const Widget = DASHBOARD_WIDGETS[widget as 'list'] as ComponentType<WidgetSettings>;
    return <Widget {...settings} />;
  }
  return (
    <WidgetErrorBox
      message={
        <>
          <p>
            <code>{widget}</code> is not a valid value for <code>widget</code>.
          </p>
          <p>
            Try:{' '}
            {Object.keys(DASHBOARD_WIDGETS).map((key, index) => (
              <Fragment key={key}>
                {index > 0 && ', '}
                <code>{key}</code>
              </Fragment>
            ))}
          </p>
        </>
      }
    />
  );
}
