/*
 * Draws a title button that shows or hides the content below it, with the open state kept by
 * useOpenState.
 */
import { useId, type ReactNode } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import { useOpenState, type OpenProps } from './useOpenState';

export interface AccordionProps extends OpenProps {
  readonly title: ReactNode;
  readonly className?: string;
  /** Drawn while open. */
  readonly children: ReactNode;
}

/** A section that folds away under its title: `<Accordion title="Details">...</Accordion>`. Put several below each other. */
export function Accordion({ title, className, children, ...openProps }: AccordionProps) {
  // Closed content is not merely hidden but removed, so state inside the children is lost on
  // closing. The button names the content's id only while open, because no element has that id
  // otherwise.
  const [isOpen, setOpen] = useOpenState(openProps);
  const contentId = useId();
  return (
    <div className={classNames('ui accordion', className)}>
      <button
        type="button"
        className="title"
        aria-expanded={isOpen}
        aria-controls={isOpen ? contentId : undefined}
        onClick={() => setOpen(!isOpen)}
      >
        <Icon name="chevron right" />
        <span>{title}</span>
      </button>
      {isOpen && (
        <div id={contentId} className="content">
          {children}
        </div>
      )}
    </div>
  );
}
