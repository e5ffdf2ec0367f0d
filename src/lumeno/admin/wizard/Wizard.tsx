import { useEffect, useMemo, useRef, type CSSProperties, type MouseEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Dialog } from '#/ui/kit/Dialog';
import { CloseButton } from '#/ui/modals/CloseButton';
import { takeFocus } from '#/ui/takeFocus';
import { countColumns, findPanels, type WizardPanel } from './findPanels';
import { WizardContext } from './WizardContext';
import styles from './Wizard.module.css';

interface WizardProps {
  readonly open: boolean;
  /** "Exit" or Escape. The owner may ask first, and stay open. */
  readonly onClose: () => void;
  readonly header: string;
  /** All steps that there can be, as a tree. */
  readonly panels: readonly WizardPanel[];
  /** The steps taken so far: which panel of the tree, which of those below it, and so on. */
  readonly activePanels?: readonly number[];
  /** Another wizard stands above. */
  readonly isCovered?: boolean;
  /** Somebody has chosen or typed something that isn't saved. */
  readonly isDirty?: boolean;
}

const FIRST = [0];

/**
 * Choices that follow from each other, in columns from left to right; on a narrow window one at a time. What is chosen
 * belongs to the owner, who says by `activePanels` which columns there are.
 *
 * `<Wizard open={isOpen} onClose={close} header="Matching" panels={[{ id: 'category', panelContent: <Categories />, condition: [{ id: 'word', panelContent: <Words /> }] }]} activePanels={category ? [0, 0] : [0]} />`
 */
export function Wizard({
  open,
  onClose,
  header,
  panels,
  activePanels = FIRST,
  isCovered,
  isDirty,
}: WizardProps) {
  const { formatMessage } = useIntl();
  return (
    <Dialog
      open={open}
      onClose={onClose}
      aria-label={header}
      size="full"
      isBare
      closeOnDimmerClick={false}
      className={classNames(styles.wizard, isCovered && styles.covered)}
      style={{ '--columns': countColumns(panels) } as CSSProperties}
      closeButton={
        <CloseButton
          className="close"
          aria-label={formatMessage({ id: 'label.exit' })}
          onClick={onClose}
        />
      }
    >
      <h2 className={styles.header}>{header}</h2>
      <Columns panels={findPanels(panels, activePanels)} isDirty={isDirty} />
    </Dialog>
  );
}

function Columns({
  panels,
  isDirty,
}: {
  readonly panels: readonly WizardPanel[];
  readonly isDirty?: boolean;
}) {
  const { formatMessage } = useIntl();
  const strip = useRef<HTMLDivElement>(null);
  const shown = useRef(panels);
  useEffect(() => {
    const firstNew = panels.findIndex(({ id }, index) => id !== shown.current[index]?.id);
    shown.current = panels;
    if (firstNew > 0) showColumn(strip.current?.children[firstNew]);
  }, [panels]);

  const context = useMemo(
    () => ({
      goOn: (from: Element) => {
        const column = from.closest('[data-wizard-column]');
        // The next one may only be on its way.
        requestAnimationFrame(() => showColumn(column?.nextElementSibling));
      },
    }),
    [],
  );
  return (
    <WizardContext value={context}>
      <div ref={strip} className={styles.strip} data-unsaved={isDirty || undefined}>
        {panels.map(({ id, isDisabled, panelAction, panelActionAlt, panelContent }, index) => (
          <section
            key={id}
            data-wizard-column
            className={classNames(styles.column, isDisabled && styles.disabled)}
          >
            <div className={styles.ways}>
              {index > 0 && (
                <Button
                  text
                  icon="arrow left"
                  onClick={(event) => showNeighbour(event, 'previous')}
                >
                  {formatMessage({ id: 'label.back' })}
                </Button>
              )}
              {index < panels.length - 1 && (
                <Button text onClick={(event) => showNeighbour(event, 'next')}>
                  {formatMessage({ id: 'console.common.next' })}
                </Button>
              )}
            </div>
            <div className={styles.content} inert={isDisabled}>
              <Boundaries>{panelContent}</Boundaries>
            </div>
            {(panelAction || panelActionAlt) && (
              <div className={styles.actions} inert={isDisabled}>
                {panelAction}
                {panelActionAlt}
              </div>
            )}
          </section>
        ))}
      </div>
    </WizardContext>
  );
}

function showNeighbour({ currentTarget }: MouseEvent, side: 'next' | 'previous'): void {
  showColumn(currentTarget.closest('[data-wizard-column]')?.[`${side}ElementSibling`]);
}

/** Brings a column into sight, and the focus along where there is room for one only. */
function showColumn(column: Element | null | undefined): void {
  if (!(column instanceof HTMLElement)) return;
  column.scrollIntoView?.({ inline: 'start', block: 'nearest', behavior: 'smooth' });
  const room = column.parentElement?.clientWidth ?? 0;
  const isAlone = column.offsetWidth > room / 2;
  if (isAlone && !column.contains(document.activeElement)) takeFocus(column);
}
