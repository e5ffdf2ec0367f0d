import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { Popup } from '#/ui/kit/Popup';
import styles from './PagerBar.module.css';
import { PagerChoices, type PagerChoicesProps } from './PagerChoices';

interface PagerBarProps extends PagerChoicesProps {
  readonly recordCount: number;
  /** What the records are called, as many as there are. */
  readonly name: string;
  readonly notFoundMessage: string;
  readonly isLoading: boolean;
  readonly isBelow?: boolean;
}

/** One of the two bars of a `PerPagePagination`. On phones its choices open from the totals. */
export function PagerBar(props: PagerBarProps) {
  const { recordCount, name, notFoundMessage, isBelow = false, page, pageCount, limit } = props;
  const { isLoading, onPage } = props;
  const intl = useIntl();
  const first = limit * (page - 1) + 1;
  const last = page === pageCount ? recordCount : first + limit - 1;
  const totals =
    recordCount === 0 ? (
      notFoundMessage
    ) : isBelow ? (
      intl.formatMessage({ id: 'ui.pager.shown_of' }, { first, last, count: recordCount })
    ) : (
      <>
        <b>{intl.formatMessage({ id: 'ui.counted' }, { count: recordCount, name })}</b>{' '}
        {intl.formatMessage({ id: 'ui.pager.shown' }, { first, last })}
      </>
    );
  // Off without `disabled`: whoever leafs by keyboard keeps the focus while a page loads, and at the end.
  const offerStep = (target: number) => {
    const isOff = isLoading || target < 1 || target > pageCount;
    return { 'aria-disabled': isOff, onClick: isOff ? undefined : () => onPage(target) };
  };
  return (
    <div className={styles.bar} data-component="PagerBar">
      <div className={styles.totals}>{totals}</div>
      <Popup
        placement={isBelow ? 'top start' : 'bottom start'}
        trigger={
          <Button transparent size="small" icon="chevron down" iconAtEnd className={styles.opener}>
            <span>{totals}</span>
          </Button>
        }
      >
        <div className={styles.popup}>
          <PagerChoices {...props} />
        </div>
      </Popup>
      <div className={styles.choices}>
        <PagerChoices {...props} />
      </div>
      <Buttons aria-label={intl.formatMessage({ id: 'ui.pager.turn' })}>
        <Button
          basic
          size="small"
          icon="chevron left"
          name="backward"
          aria-label={intl.formatMessage({ id: 'ui.pager.previous' })}
          {...offerStep(page - 1)}
        />
        <Button
          basic
          size="small"
          icon="chevron right"
          name="forward"
          aria-label={intl.formatMessage({ id: 'ui.pager.next' })}
          {...offerStep(page + 1)}
        />
      </Buttons>
    </div>
  );
}
