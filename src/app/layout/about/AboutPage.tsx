import { deploymentSettings } from '#/core/deploymentSettings';
import { appRoutes } from '#/core/routes/appRoutes';
import { NavLink } from '#/core/routes/NavLink';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import { readCardAddress } from '#/feed/actions/readCardAddress';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { ExternalLink } from '#/ui/text/ExternalLink';
import styles from './AboutPage.module.css';

/** The way to the support team, the privacy statements, and which versions run. */
export function AboutPage() {
  const { formatMessage } = useIntl();
  const ownStatements = useAppSelector(
    (state) => getTenantUiConfig(state).privacystatementsettings,
  );
  const { privacyStatementUrl } = deploymentSettings;
  const statements = [
    ...(privacyStatementUrl
      ? [
          {
            label: formatMessage({ id: 'label.tellwyn_privacy_statements' }),
            url: privacyStatementUrl,
          },
        ]
      : []),
    ...(ownStatements ?? []),
  ];
  return (
    <div className={styles.page}>
      <ul className={styles.links}>
        <li>
          <NavLink to={appRoutes.genPath('app.aboutTellwyn.feedbackAndHelp')}>
            {formatMessage({ id: 'label.feedback_help' })}
            <Icon name="chevron right" />
          </NavLink>
        </li>
        {statements.map(({ label, url }, place) => (
          <li key={place}>
            <ExternalLink href={completeAddress(url)}>
              {label}
              <Icon name="external" />
            </ExternalLink>
          </li>
        ))}
      </ul>
      <Versions />
    </div>
  );
}

/** An administrator may have typed no more than "example.org/privacy". */
function completeAddress(url: string): string | undefined {
  const { href, path } = readCardAddress(url);
  return href ?? path;
}

function Versions() {
  const versions = useAppSelector(({ appVersion }) => appVersion);
  const known = [
    ['Client ID', versions.clientId],
    ['App version', versions.nativeDesktopVersion],
    ['App version', versions.nativeMobileVersion],
    ['System ID', versions.systemId],
  ].filter(([, value]) => value);
  return (
    <div className={styles.versions}>
      {known.map(([name, value]) => (
        <div key={`${name} ${value}`}>
          {name}: {decodeBase64Safe(value)}
        </div>
      ))}
    </div>
  );
}
