import { useState } from 'react';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { moveDateRange, type DateSide } from '#/ui/calendar/dateRange';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { focusWrongField } from '#/ui/calendar/focusWrongField';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Form } from '#/ui/kit/Form';
import { Message } from '#/ui/kit/Message';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { csvCasesReportThunks, type CasesReportQuery } from './csvCasesReportCommands';
import styles from './CsvCasesReportForm.module.css';

/** So many days a file can have. */
const LONGEST = 400;
const ALL_TEAMS = 'all_service_team';
const { DATE_FORMAT } = DATE_FORMATS;

type Values = Omit<CasesReportQuery, 'service_team'> & {
  readonly service_team: number | typeof ALL_TEAMS;
};

const NOTHING: Values = {
  service_team: ALL_TEAMS,
  start_date: '',
  end_date: '',
  show_order_items: false,
  show_discarded_cases: false,
  show_custom_case_fields: false,
};

const FLAGS = {
  show_order_items: 'label.separate_purchase_request_items',
  show_discarded_cases: 'label.display_discarded_cases',
  show_custom_case_fields: 'label.display_custom_case_fields',
} as const;

/** Says which cases are wanted, and offers their file once it is there. */
export function CsvCasesReportForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const teams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const { downloadURL, isLoading, message } = useAppSelector((state) => state.csvCasesReport);
  const [values, setValues] = useState(NOTHING);
  const isEmpty = !isLoading && message.includes('no data is found');
  const file = isLoading ? '' : downloadURL;

  const change = (changed: Partial<Values>) => {
    // The file would be another one.
    dispatch(csvCasesReportThunks.resetReport());
    setValues({ ...values, ...changed });
  };
  const handleDate = (side: DateSide, date: string) => {
    const range = { start: values.start_date, end: values.end_date };
    const { start, end } = moveDateRange(range, side, date, LONGEST);
    change({ start_date: start, end_date: end });
  };
  const generate = () => {
    dispatch(csvCasesReportThunks.downloadCsvCasesReport(toQuery(values))).catch(passOver);
  };
  return (
    <Form
      onSubmit={({ currentTarget }) => {
        if (!focusWrongField(currentTarget)) generate();
      }}
    >
      <Field required label={formatMessage({ id: 'label.service_team' })}>
        <Dropdown<Values['service_team']>
          options={[
            { value: ALL_TEAMS, text: formatMessage({ id: 'label.all_service_teams' }) },
            ...teams.map(({ id, name }) => ({ value: id, text: name })),
          ]}
          value={values.service_team}
          onChange={(team) => change({ service_team: team })}
        />
      </Field>
      <DateRangeFields
        required
        endLabel={formatMessage({ id: 'label.end_date' })}
        value={{ start: values.start_date, end: values.end_date }}
        onChange={handleDate}
      />
      <Fields label={formatMessage({ id: 'label.export_options' })}>
        {Object.entries(FLAGS).map(([name, id]) => (
          <Checkbox
            key={name}
            label={formatMessage({ id })}
            checked={values[name as keyof typeof FLAGS]}
            onChange={({ target }) => change({ [name]: target.checked })}
          />
        ))}
      </Fields>
      <div aria-live="polite">
        {isEmpty && (
          <Message kind="warning">{formatMessage({ id: 'label.not_data_found' })}</Message>
        )}
      </div>
      <div className={styles.actions} aria-live="polite">
        {file && (
          <Button id="download_button" basic icon="download" render={<ExternalLink href={file} />}>
            {formatMessage({ id: 'label.download' })}
          </Button>
        )}
        <Button
          id="generate_button"
          type="submit"
          primary
          disabled={!values.start_date || !values.end_date}
          loading={isLoading}
        >
          {formatMessage({ id: isLoading ? 'label.generating_report' : 'label.generate_report' })}
        </Button>
      </div>
    </Form>
  );
}

function toQuery({ service_team: team, end_date: end, ...rest }: Values): CasesReportQuery {
  const dayAfter = readDate(end, { pattern: DATE_FORMAT }).add(1, 'day');
  return {
    ...rest,
    end_date: dayAfter.format(DATE_FORMAT),
    service_team: team === ALL_TEAMS ? undefined : team,
  };
}
