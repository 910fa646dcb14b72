/*
 * Draws up to two cards from data its caller has loaded: one for the relationship status and the
 * relatives, one for the offered services and the company. A card with nothing to hold is left
 * out. Pressing a person opens their profile through openMember, while the company's button goes
 * to its page with navigate. StatusLine draws the status by itself, as it may or may not name a
 * partner.
 */
import { dotted } from '@/core/format/dotted';
import type { ProfileRelations } from '@/family/relations/ProfileRelations';
import type { ProfileServices } from '@/family/services/OfferedService';
import { ServiceCard } from '@/family/services/ServiceCard';
import { useLocale } from '@/i18n/appLanguage';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { ExtrasCard } from './ExtrasCard';
import { familyLabel, statusLabel } from './extrasLabels';
import { openMember } from './openMember';
import { PersonLine } from './PersonLine';
import { nameOf } from './PersonRef';
import { sinceText } from './sinceText';
import { useExtras } from './useExtras';

interface Props {
  userId: string;
  relations: ProfileRelations;
  services: ProfileServices;
}

/** What another member's profile tells about their relations and services. Nothing takes no space. */
export function MemberExtras({ userId, relations, services }: Props) {
  const pack = useExtras();
  const { status, family } = relations;
  // The inner list has the same name as the prop, so it is renamed to offered.
  const { services: offered, company } = services;

  // The lengths are compared with 0 because a bare 0 before && would be rendered as a child. The
  // View makes the status and the relatives a single child of the card, so the card's gap falls
  // below the title and not between the persons.
  return (
    <>
      {(status || family.length > 0) && (
        <ExtrasCard title={pack.ui.familyTitle}>
          <View>
            {status && <StatusLine status={status} />}
            {family.map(({ user, relation }) => (
              <PersonLine
                key={user.id}
                person={user}
                subtitle={familyLabel(pack, relation, user.gender)}
                onPress={() => openMember(user.id)}
              />
            ))}
          </View>
        </ExtrasCard>
      )}
      {(offered.length > 0 || company) && (
        <ExtrasCard title={pack.ui.servicesTitle}>
          {offered.map((service) => (
            <ServiceCard key={service.id} service={service} ownerId={userId} />
          ))}
          {company && (
            <TextButton
              underlined
              title={`${pack.ui.companyPage}: ${company.name}`}
              onPress={() => navigate(screens.corvinCompany, { companyId: company.id })}
              style={styles.company}
            />
          )}
        </ExtrasCard>
      )}
    </>
  );
}

function StatusLine({ status }: { status: NonNullable<ProfileRelations['status']> }) {
  const pack = useExtras();
  const locale = useLocale();
  const { partner } = status;
  // Without a date this stays empty and the row has no subtitle. A real, whole date is written out
  // in the locale, and other text is kept as typed.
  const since = status.since && sinceText(status.since, locale);
  const label = statusLabel(pack, status.status);
  // Without a partner there is no profile to open, so the row takes no press. With one, the label
  // and the partner's name share the title.
  if (!partner) return <ListRow title={label} subtitle={since} />;
  return (
    <PersonLine
      person={partner}
      title={dotted(label, nameOf(partner))}
      subtitle={since}
      onPress={() => openMember(partner.id)}
    />
  );
}

const styles = StyleSheet.create({ company: { alignItems: 'flex-start' } });
