/*
 * Lets a seller say which column of a previewed feed fills which product field, with one dropdown
 * per field. The preview supplies both the columns and the fields, while the mapping stays with
 * the parent: a choice goes up through `onChange` and comes back as a prop.
 */
import type { FeedPreview } from '@/seller/connectors/ShopConnection';
import type { Mapping } from '@/seller/connectors/ShopConnectors';
import { hasShopConnectorsKey, useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { sb } from '@/seller/kit/sb';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Text, View } from '@/ui/primitives';

/**
 * Compared with the list including "not mapped": 11 headers make 12 entries and no search, 12
 * headers make 13 and get one.
 */
const MAX_COLUMNS_WITHOUT_SEARCH = 12;

type T = ReturnType<typeof useShopConnectorsStrings>['t'];

/**
 * A field that the text pack doesn't know is shown by its raw key.
 */
export function fieldLabel(t: T, field: string): string {
  const key = `f_${field}`;
  return hasShopConnectorsKey(key) ? t(key) : field;
}

interface Props {
  preview: FeedPreview;
  mapping: Mapping;
  disabled: boolean;
  /**
   * Gets the changed field alone, so the parent must merge it into the mapping.
   */
  onChange: (changes: Mapping) => void;
}

/** Which column of the feed fills each field of a product. */
export function ColumnMatches({ preview, mapping, disabled, onChange }: Props) {
  const { t } = useShopConnectorsStrings();
  // Null stands for no column, and a field absent from the mapping shows as that too.
  const columns = [
    { label: t('notMapped'), value: null },
    ...preview.headers.map((header) => ({ label: header, value: header })),
  ];
  return (
    <View>
      <Text role="heading" style={sb.title}>
        {t('mappingTitle')}
      </Text>
      <Text style={sb.meta}>{t('mappingHint')}</Text>
      {preview.fields.map(({ key, isRequired }) => {
        const label = fieldLabel(t, key);
        return (
          <FieldFrame key={key} label={isRequired ? `${label} *` : label}>
            <Dropdown
              data={columns}
              search={columns.length > MAX_COLUMNS_WITHOUT_SEARCH}
              labelField="label"
              valueField="value"
              label={label}
              value={mapping[key] ?? null}
              disabled={disabled}
              onChange={({ value }) => onChange({ [key]: value })}
            />
          </FieldFrame>
        );
      })}
    </View>
  );
}
