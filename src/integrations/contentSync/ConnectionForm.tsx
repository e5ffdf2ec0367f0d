import type { ReactNode } from 'react';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { ConnectionTester } from './ConnectionTester';
import type { ConnectionAnswer } from './records';

interface ConnectionFormProps<Credentials extends FormValues> {
  readonly source: 'confluence' | 'sharepoint';
  /** What the server has; empty texts where nothing is stored. */
  readonly stored: Credentials;
  readonly validate: (values: FormValues) => FormErrors;
  /** Both get no data where the server knows it already. */
  readonly test: (data?: Credentials) => Promise<ConnectionAnswer>;
  readonly save: (data?: Credentials) => Promise<unknown>;
  /** The other system doesn't let us in: says so. */
  readonly onRefused: (answer: ConnectionAnswer) => void;
  /** The fields. */
  readonly children: ReactNode;
}

/** How the server gets into a place that articles come from. Only what works is saved, and then leads on to the articles. */
export function ConnectionForm<Credentials extends FormValues>({
  source,
  stored,
  validate,
  test,
  save,
  onRefused,
  children,
}: ConnectionFormProps<Credentials>) {
  const history = useHistory();
  const form = `Connection.${source}`;
  const isNew = Object.values(stored).every((value) => value === '');
  const pickData = (values: FormValues) =>
    isNew || Object.keys(pickChanges(values, stored)).length > 0
      ? (values as Credentials)
      : undefined;
  return (
    <StoreSaveForm
      form={form}
      initialValues={stored}
      enableReinitialize="merge"
      savesUnchanged
      validate={validate}
      onSubmit={async (values) => {
        const data = pickData(values);
        const answer = await test(data);
        if (!answer.CONNECTION_IS_VALID) {
          onRefused(answer);
          throw new ToldFailure(undefined);
        }
        await save(data);
      }}
      onSaved={() => history.push(appRoutes.genPath(`admin.integrations.${source}.contentSync`))}
    >
      <Section>
        {children}
        <ConnectionTester
          form={form}
          test={async (values) => (await test(pickData(values))).CONNECTION_IS_VALID}
        />
      </Section>
    </StoreSaveForm>
  );
}
