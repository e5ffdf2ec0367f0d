import { useEffect } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { deploymentSettings } from '#/core/deploymentSettings';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import { versionThunks } from '#/core/version/versionCommands';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { ExternalLink } from '#/ui/text/ExternalLink';
import styles from './SnowUpdateSets.module.css';

const SETS = [
  {
    title: 'console.snow.initial',
    about: 'console.snow.initial_about',
    files: [
      { file: 'install.xml', text: 'console.snow.initial_all' },
      { file: 'install_hr.xml', text: 'console.snow.initial_hr' },
    ],
  },
  {
    title: 'console.snow.update',
    files: [{ file: 'update.xml', text: 'console.snow.update_about' }],
  },
  {
    title: 'console.snow.delta',
    files: [{ file: 'delta.xml', text: 'console.snow.delta_about' }],
  },
] as const;

/** What is installed in the connected service desk, so that it works with our server's release. */
export function SnowUpdateSets() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const systemId = useAppSelector(({ appVersion }) => appVersion.systemId);
  useEffect(() => {
    void dispatch(versionThunks.getVersion(true));
  }, [dispatch]);
  const [release = ''] = decodeBase64Safe(systemId).split('/');
  const { updateSetUrl = `${apiEndpoints.getApiServer()}/update_set` } = deploymentSettings;
  return (
    <div>
      <Message>{formatMessage({ id: 'console.snow.sets_about' })}</Message>
      {SETS.map(({ title, files, ...set }) => (
        <Section key={title} title={formatMessage({ id: title })}>
          {'about' in set && <p>{formatMessage({ id: set.about })}</p>}
          {files.map(({ file, text }) => (
            <div key={file} className={styles.set}>
              <p id={file}>{formatMessage({ id: text })}</p>
              <Button
                basic
                size="small"
                icon="download"
                aria-describedby={file}
                render={
                  <ExternalLink href={`${updateSetUrl}/${encodeURIComponent(release)}/${file}`} />
                }
              >
                {formatMessage({ id: 'label.download' })}
              </Button>
            </div>
          ))}
        </Section>
      ))}
    </div>
  );
}
