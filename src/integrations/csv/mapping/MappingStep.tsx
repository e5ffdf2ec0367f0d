import { useEffect, useRef, type ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import { useRouter } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { PageBar } from '#/lumeno/admin/page/PageBar';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { useMapping } from './MappingContext';
import { findStep, genStepPath } from './mappingKinds';

interface MappingStepProps {
  readonly title: string;
  readonly hint?: string;
  /** Takes the place of the way to the next step. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

/** One step, with the way back and on. Without a list there is only the first. */
export function MappingStep({ title, hint, action, children }: MappingStepProps) {
  const { formatMessage } = useIntl();
  const { location } = useRouter();
  const { kind, draft } = useMapping();
  const place = findStep(kind, location.pathname);
  const section = useRef<HTMLElement>(null);
  useEffect(() => {
    // On a phone, a keyboard would cover half of the step.
    if (place === 0 || !matchMedia('(pointer: fine)').matches) return;
    const first = section.current?.querySelector<HTMLElement>('[role="combobox"]');
    first?.focus({ preventScroll: true });
  }, [place]);
  const isReady = draft.list !== undefined && draft.businessObject !== undefined;
  if (place > 0 && !isReady) return <Redirect to={genStepPath(kind, 0)} />;
  return (
    <>
      <Section ref={section} title={title} titleSub={hint}>
        {children}
      </Section>
      <PageBar>
        {action ?? (
          <Button
            primary
            disabled={!isReady}
            render={isReady ? <Link to={genStepPath(kind, place + 1)} /> : undefined}
          >
            {formatMessage({ id: 'console.common.next' })}
          </Button>
        )}
        {place > 0 && (
          <Button basic render={<Link to={genStepPath(kind, place - 1)} />}>
            {formatMessage({ id: 'label.back' })}
          </Button>
        )}
      </PageBar>
    </>
  );
}
