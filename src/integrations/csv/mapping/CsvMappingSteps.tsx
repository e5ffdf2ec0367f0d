import { useEffect, useRef } from 'react';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { StepList } from '#/lumeno/admin/page/StepList';
import { findStep, genStepPath, MAPPING_STEPS, type MappingKind } from './mappingKinds';

type FrameProps = Pick<RouteViewProps, 'location' | 'children'>;

/** The steps for a list of things. */
export function CsvMappingSteps(props: FrameProps) {
  return <Steps kind="asset" {...props} />;
}

/** The steps for a list of people, who have a place in the company. */
export function CsvPeopleMappingFrame(props: FrameProps) {
  return <Steps kind="people" {...props} />;
}

function Steps({ kind, location, children }: FrameProps & { readonly kind: MappingKind }) {
  const { formatMessage } = useIntl();
  const steps = MAPPING_STEPS[kind];
  const place = findStep(kind, location.pathname);
  const head = useRef<HTMLDivElement>(null);
  const lastPlace = useRef(place);
  useEffect(() => {
    if (lastPlace.current === place) return;
    lastPlace.current = place;
    // Whoever goes on from the foot of a long step begins the next one at its top.
    head.current?.scrollIntoView({ block: 'center' });
  }, [place]);
  return (
    <>
      <div ref={head}>
        <StepList
          titles={steps.map(({ title }) => formatMessage({ id: title }))}
          place={place}
          pages={steps.map(({ hint }, index) => ({
            to: genStepPath(kind, index),
            hint: formatMessage({ id: hint }),
          }))}
        />
      </div>
      {children}
    </>
  );
}
