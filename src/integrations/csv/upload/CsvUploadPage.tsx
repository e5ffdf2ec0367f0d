import { useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Flex } from '#/lumeno/Flex';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Form } from '#/ui/kit/Form';
import { CsvFields } from '../CsvFields';
import { importCsvFile } from '../importCsvFile';
import styles from './CsvUploadPage.module.css';

interface Choice {
  readonly file?: File;
  readonly sentCount: number;
}

/** Takes a list whose columns are named as the server names them. All others have to be mapped first. */
export function CsvUploadPage() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isUploading = useAppSelector(({ integration }) => integration.isUploading);
  const [kind, setKind] = useState<number>();
  /** Each list that has arrived leaves an empty field behind, unless the next one was chosen meanwhile. */
  const [{ file, sentCount }, setChoice] = useState<Choice>({ sentCount: 0 });

  const upload = async () => {
    if (!file || kind === undefined || isUploading) return;
    if (!(await dispatch(importCsvFile(file, kind)))) return;
    setChoice((now) => (now.file === file ? { sentCount: now.sentCount + 1 } : now));
  };
  return (
    <>
      <Section title={formatMessage({ id: 'console.integrations.upload' })}>
        <Form onSubmit={() => void upload()}>
          <CsvFields
            kind={kind}
            onKindChange={setKind}
            fileCount={sentCount}
            onFileChange={(chosen) => setChoice((now) => ({ ...now, file: chosen }))}
          />
          <Button
            type="submit"
            primary
            icon="upload"
            loading={isUploading}
            disabled={!file || kind === undefined}
          >
            {formatMessage({ id: 'ui.files.upload' })}
          </Button>
        </Form>
      </Section>
      <Section
        title={formatMessage({ id: 'console.csv.other_columns' })}
        titleSub={formatMessage({ id: 'console.csv.other_columns_hint' })}
      >
        <Flex space="start" className={styles.ways}>
          <Button
            basic
            icon="users"
            render={<Link to={appRoutes.genPath('admin.integrations.csv.mapping.people')} />}
          >
            {formatMessage({ id: 'console.csv.map_people' })}
          </Button>
          <Button
            basic
            icon="laptop"
            render={<Link to={appRoutes.genPath('admin.integrations.csv.mapping.asset')} />}
          >
            {formatMessage({ id: 'console.csv.map_assets' })}
          </Button>
        </Flex>
      </Section>
    </>
  );
}
