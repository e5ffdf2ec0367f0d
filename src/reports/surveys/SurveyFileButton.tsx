import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { ViewReportValues } from '../pages/ViewReportForm';
import { SurveyReportOptions } from './SurveyReportOptions';

interface SurveyFileButtonProps {
  /** What the page shows; the file is taken to be wanted of the same. */
  readonly preset: ViewReportValues;
  /** Asks for the surveys again, where they are missing. */
  readonly onOpen: () => void;
}

/** Leads to a file with all answers to a survey. */
export function SurveyFileButton({ preset, onOpen }: SurveyFileButtonProps) {
  const { formatMessage } = useIntl();
  const [{ isOpen, count }, setOpening] = useState({ isOpen: false, count: 0 });
  const open = () => {
    onOpen();
    setOpening({ isOpen: true, count: count + 1 });
  };
  return (
    <>
      <Button basic icon="download" aria-haspopup="dialog" onClick={open}>
        {formatMessage({ id: 'console.survey_report.download' })}
      </Button>
      <SurveyReportOptions
        key={count}
        open={isOpen}
        preset={preset}
        onClose={() => setOpening({ isOpen: false, count })}
      />
    </>
  );
}
