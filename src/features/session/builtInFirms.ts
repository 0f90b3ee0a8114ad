/* What the app carries in itself, for firms whose records cannot be had from their services just now. */
import { settings } from '@/core/settings';
import type { Organization } from '@/core/types';
import { origin } from '@/platform/origin';

import { DefaultTNEConfiguration, DefaultUserConfiguration } from './defaultConfigurations';

/** The customer-validation service, the only one whose address comes from no firm. */
export const BaseServiceURL = settings.baseServiceURL;

/** What a build tells of a firm: where its web host lies, and any address that is not where the others have it. */
type Given = Partial<Organization> & Pick<Organization, 'RootURL'>;

function organizationOf(NickName: string, given: Given): Organization {
  const RootURL = (given.RootURL.startsWith('/') ? origin : '') + given.RootURL.replace(/\/+$/, '');
  const NodeURL = given.NodeURL ?? `${RootURL}/node/api/`;
  return {
    NickName,
    ApplicationStack: `${NickName}Application`,
    BaseURL: `${RootURL}/WebAPI/api/`,
    TrainingURL: `${RootURL}/training/api/`,
    TravelAndExpenseURL: `${RootURL}/travel/api/`,
    RasURL: `${RootURL}/ras/api/`,
    ConferenceURL: NodeURL,
    TasklaneURL: NodeURL,
    SurveyURL: NodeURL,
    SocketURL: /^\w+:\/\/[^/]+/.exec(NodeURL)?.[0] ?? '',
    LogoURL: `${RootURL}/Images/${given.CustomerNumber}/Icons/Logo.png`,
    CSSForLogo: JSON.stringify({ width: 100, height: 25 }),
    LatestAndroidVersion: '2.0.9',
    LatestIosVersion: '1.6.8',
    ...given,
    RootURL,
    NodeURL,
  };
}

/** In the order in which a build tells of them; any further firm has its screens like the first. */
const nickNames = ['VLM', 'ORVANTEK'];
const given: Given[] = JSON.parse(settings.builtInFirms || '[]');

export const BaseDomain: readonly Organization[] = given.map((firm, i) =>
  organizationOf(nickNames[i] ?? String(firm.CustomerNumber), firm),
);

/** All records of the firm with exactly this customer number, if the app has them. */
export function builtInRecords(customerNumber: string | null) {
  const organization = BaseDomain.find((firm) => String(firm.CustomerNumber) === customerNumber);
  return (
    organization && {
      organization,
      tneConfig: DefaultTNEConfiguration[organization.NickName] ?? DefaultTNEConfiguration.VLM,
      userConfig: DefaultUserConfiguration[organization.NickName] ?? DefaultUserConfiguration.VLM,
    }
  );
}
