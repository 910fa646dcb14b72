/*
 * Offers sharing a store, copying its link and reporting it. One handler receives the key of the
 * chosen option, remembers it for the menu's mark and then shares, copies or opens the report
 * sheet, whose text goes out through `send`.
 */
import { compact, noop } from 'es-toolkit';
import { useState } from 'react';

import { Product } from '@/core/api/Product';
import { generateShortLink, Link } from '@/core/links/shareLinks';
import { usePack } from '@/i18n/usePack';
import { OptionsMenu } from '@/market/OptionsMenu';
import { clipboard } from '@/platform/clipboard';
import { share } from '@/platform/share';
import { useSheet } from '@/ui/overlays/useSheet';

import { reportSubmit } from './report/reportSubmit';
import { BlockStoreModel } from './report/ZibboReportSheet';
import type { StoreRecord } from './StoreRecord';
import { storeStrings } from './storeStrings';

/**
 * Each key is also the name of its label in `storeStrings`, so a new option needs a string of the
 * same name. The handler treats any key it does not test for as a report.
 */
const OPTIONS = [
  { key: 'shareStore', icon: 'share-2' },
  { key: 'copyLink', icon: 'link' },
  { key: 'reportStore', icon: 'flag', danger: 'solid' },
] as const;

type OptionKey = (typeof OPTIONS)[number]['key'];

export function StoreMenu({ store: { id, name, description } }: { store: StoreRecord }) {
  const strings = usePack(storeStrings);
  const report = useSheet();
  const [lastChosen, setLastChosen] = useState<OptionKey>();

  // The shared message joins description and link with a line break; `compact` drops a missing
  // description, so the link then stands alone without an empty first line. Failed sharing or
  // copying is ignored.
  function onChooseOption(key: OptionKey) {
    const link = generateShortLink(Link.store, id);
    setLastChosen(key);
    // The system reports on its share sheet and its clipboard by itself.
    if (key === 'shareStore')
      share.text({ title: name, message: compact([description, link]).join('\n') }).catch(noop);
    else if (key === 'copyLink') clipboard.write(link).catch(noop);
    else report.open();
  }

  const send = (text: string) => reportSubmit(Product.reportStore, id, text);

  return (
    <>
      <OptionsMenu
        actions={OPTIONS.map((option) => ({
          ...option,
          label: strings[option.key],
          isSelect: option.key === lastChosen,
          onSelect: () => onChooseOption(option.key),
        }))}
      />
      <BlockStoreModel id={id} isVisible={report.visible} onPressCancle={report.close} onPress={send} />
    </>
  );
}
