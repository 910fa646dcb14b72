/*
 * Draws the upper part of an organisation's page: logo and name, the claim, the description, a
 * card of facts and the way to report a mistake. The company and the wording come in as props and
 * are passed down to each part. The page's source is only handed on to ClaimSection. The one piece
 * of state held here is whether the report sheet is open, and the sheet itself tells when to
 * close.
 */
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { openTypedUrl } from '@/core/openTypedUrl';
import { useLanguage } from '@/i18n/appLanguage';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { countryLabel } from '@/news/embed/countryLabel';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { ClaimSection } from './claim/ClaimSection';
import { descriptionSource, logoSource } from './companyCredits';
import { InfoRow } from './InfoRow';
import { ReportSheet } from './ReportSheet';
import type { CompanyPage } from './useCompanyPage';

interface Props {
  company: CorvInCompany;
  strings: CorvInStrings;
  /**
   * Not read here; it is for ClaimSection, which sits on the same page.
   */
  source: CompanyPage;
}

/** All of a company's page that stands above its people. */
export function CompanyHeader({ company, strings, source }: Props) {
  const { id, website } = company;
  const [isReporting, setReporting] = useState(false);
  // Serves both ways out of the sheet, giving up and having sent, so nothing on the page differs
  // between them.
  const closeReport = () => setReporting(false);

  // The founding year is made a text only when there is one: 1998 becomes "1998", but
  // String(undefined) would put the word "undefined" in the row. The report sheet stays in the
  // tree all the time, and `visible` alone opens and closes it.
  return (
    <View style={styles.page}>
      <Head company={company} strings={strings} />
      <ClaimSection company={company} strings={strings} source={source} />
      <About company={company} strings={strings} />
      <Card>
        <InfoRow
          icon="globe"
          label={strings.coWebsite}
          value={website}
          onPress={() => void openTypedUrl(website)}
        />
        <InfoRow icon="briefcase" label={strings.coIndustry} value={company.industry} />
        <InfoRow icon="map-pin" label={strings.coHq} value={company.headquarters} />
        <InfoRow
          icon="calendar"
          label={strings.coFoundedYear}
          value={company.foundedYear === undefined ? undefined : String(company.foundedYear)}
        />
        <TextButton
          underlined
          title={strings.reportTitle}
          color={P.mute}
          onPress={() => setReporting(true)}
          style={styles.report}
        />
      </Card>
      <Typography role="heading" variant="heading">
        {strings.coPeople}
      </Typography>
      <ReportSheet
        visible={isReporting}
        strings={strings}
        companyId={id}
        onClose={closeReport}
        onSent={closeReport}
      />
    </View>
  );
}

/**
 * Head and About get no source, so they can only show the company and cannot reload or change it.
 */
type PartProps = Pick<Props, 'company' | 'strings'>;

/**
 * The tick is part of the same text as the name, so a verified "Acme" reads "Acme ✓" and the mark
 * wraps along with it.
 */
function Head({ company, strings }: PartProps) {
  const { name, logoUrl, verified, industry, country } = company;
  // The imported function turns the company's field of the same name into a line of credit, and
  // the line is left out when it gives nothing.
  const credit = logoSource(strings, company.logoSource);
  // useLanguage is a hook, even though it is called inside an argument. It has to run on each
  // render, so no early return may be put above this line.
  const facts = dotted(industry, countryLabel(country, useLanguage()));
  return (
    <Card style={styles.head}>
      <CompanyLogo uri={logoUrl} name={name} size={72} />
      <View style={styles.names}>
        <Typography role="heading" variant="title">
          {verified ? `${name} ✓` : name}
        </Typography>
        {facts ? <Typography color="mute">{facts}</Typography> : null}
        {credit && <Typography variant="caption">{credit}</Typography>}
      </View>
    </Card>
  );
}

function About({ company, strings }: PartProps) {
  const { description } = company;
  // Without a description the whole card goes, heading included. No hook is called in this
  // component, so leaving early is allowed.
  if (!description) return null;
  // Worked out only after the check above, because a credit has no meaning without the text that
  // it credits.
  const credit = descriptionSource(strings, company.descriptionSource);
  return (
    <Card style={styles.about}>
      <Typography role="heading" variant="heading">
        {strings.coAbout}
      </Typography>
      <Typography>{description}</Typography>
      {credit && <Typography variant="caption">{credit}</Typography>}
    </Card>
  );
}

/**
 * `flex: 1` gives the names the width left beside the 72-point logo, so a long name wraps instead
 * of running out of the card. `alignSelf` keeps the report link as wide as its text; otherwise it
 * would stretch across the card.
 */
const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  names: { flex: 1, gap: 2 },
  about: { gap: 6 },
  report: { alignSelf: 'flex-start' },
});
