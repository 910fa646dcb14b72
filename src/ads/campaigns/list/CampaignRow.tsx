/*
 * Draws one campaign as a pressable summary with a menu button beside it, and its figures below
 * when expanded. The status alone decides the tag's text and colour and which actions the menu
 * offers. The row holds no state: the list says whether it is expanded, and a press only reports
 * back through onToggle. The menu button opens CampaignActions in the sheet host and hands it the
 * campaign as this row has it.
 */
import { lookOf } from '@/ads/campaigns/campaignStatus';
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import type { CampaignMedium, StoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { SilentLoop } from '@/components/video/SilentLoop';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/Divider';
import { UIImage } from '@/ui/images/UIImage';
import { Tag } from '@/ui/marks/Tag';
import { useOpenSheet } from '@/ui/overlays/SheetHost';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CampaignActions } from './CampaignActions';

/** These stay English. */
const FIGURES = [
  ['Sales', 'sales'],
  ['Orders', 'order'],
  ['Views', 'click'],
  ['Conversion rate', 'conversionRate'],
] as const;

interface Props {
  campaign: StoreCampaign;
  /**
   * Decided by the list, which keeps at most one row open.
   */
  isExpanded: boolean;
  onToggle: () => void;
  /**
   * Passed on to the action sheet, which awaits it after a change so that the list is fresh.
   */
  onChange: () => Promise<void>;
}

export function CampaignRow({ campaign, isExpanded, onToggle, onChange }: Props) {
  const strings = usePack(campaignStrings);
  const openSheet = useOpenSheet();
  const { campaignName, status, createdAt, store, picture } = campaign;
  // The label is a key into the strings and not a text to show.
  const { label, tone, actions } = lookOf(status);
  // A campaign without a store counts as one for products. With the name "Spring glazes" the title
  // is the product word, a bar and then "Spring glazes".
  const title = `${store ? strings.store : strings.product} | ${campaignName}`;

  // A status that has no label is shown just as the server sent it, so the tag is not left blank.
  const statusText = label ? strings[label] : status;

  // The menu button stands beside the pressable summary and not inside it, so pressing the dots
  // does not also expand the row. It is disabled when the status allows no actions, as the sheet
  // would have no rows.
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Touchable
          accessibilityLabel={title}
          spoken={statusText}
          aria-expanded={isExpanded}
          onPress={onToggle}
          style={styles.summary}
        >
          <Thumbnail medium={picture} />
          <View style={styles.texts}>
            <Typography variant="strong" numberOfLines={2}>
              {title}
            </Typography>
            {createdAt && (
              <Typography variant="caption">
                {`${strings.dataCreated}: ${localDate(createdAt).format('DD/MM/YYYY')}`}
              </Typography>
            )}
            <Tag tone={tone} label={statusText} />
          </View>
        </Touchable>
        <IconButton
          icon="more-vertical"
          label={`${strings.campaignActions}: ${campaignName}`}
          disabled={actions.length === 0}
          onPress={() =>
            openSheet((sheet) => (
              <CampaignActions campaign={campaign} actions={actions} sheet={sheet} onChange={onChange} />
            ))
          }
        />
      </View>
      {isExpanded && (
        <View style={styles.figures}>
          {FIGURES.map(([name, figure]) => (
            <View key={name} style={styles.figure}>
              <Typography center variant="caption">
                {name}
              </Typography>
              <Typography variant="strong">{campaign[figure]}</Typography>
            </View>
          ))}
        </View>
      )}
      <Divider />
    </View>
  );
}

/**
 * The picture of a campaign, in a box of the same size whatever the medium is.
 */
function Thumbnail({ medium }: { medium?: CampaignMedium }) {
  // The empty box keeps its 64 by 64 place, so the texts of all rows start at the same edge.
  if (!medium) return <View style={styles.picture} />;
  if (medium.isPicture)
    return <UIImage source={{ uri: medium.url }} standIn="picture" style={styles.picture} />;
  // Whatever is not marked as a picture is played as a video.
  return <SilentLoop uri={medium.url} style={styles.picture} />;
}

/**
 * The texts take the width that the picture leaves. The figures wrap onto another line when their
 * words do not fit side by side, which long numbers or large type can cause.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  line: { flexDirection: 'row', alignItems: 'center' },
  summary: { flex: 1, flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 2 },
  picture: { width: 64, height: 64, borderRadius: 14, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 12 },
  // As wide as its words.
  figure: { flexGrow: 1, alignItems: 'center', gap: 2 },
});
