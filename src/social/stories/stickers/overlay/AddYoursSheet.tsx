/*
 * Shows the entries of an "add yours" chain as a grid of three columns, with a button to join it.
 * Joining and opening an entry both go through `onLeave`, which closes the sheet and the viewer
 * first; calling the step directly would run it with them still open.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { fetchAddYours } from '@/social/stories/stickers/stickerApi';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';

import { ChainTile } from './ChainTile';
import { LIST_SHEET, StickerList } from './StickerList';
import { joinChain, openChainEntry, type AddYoursChain } from './stickerTargets';

interface Subject {
  chain: AddYoursChain;
  /** Closes the sheet and the viewer, then takes the step. */
  onLeave: (step: () => void) => void;
}

/**
 * `LIST_SHEET` is spread after the caller's props, so its size and scroll settings win. An empty
 * prompt falls back to the general title.
 */
export function AddYoursSheet({ chain, onLeave, ...sheet }: Subject & OverlayProps) {
  const strings = usePack(stickerStrings);
  return (
    <Sheet
      {...sheet}
      {...LIST_SHEET}
      title={(chain.prompt || strings.seAddYours).toUpperCase()}
      footer={
        <BrandButton title={`+ ${strings.seAddYoursBtn}`} onPress={() => onLeave(() => joinChain(chain))} />
      }
    >
      <ChainGrid chain={chain} onLeave={onLeave} />
    </Sheet>
  );
}

function ChainGrid({ chain: { storyId, stickerId }, onLeave }: Subject) {
  const strings = usePack(stickerStrings);
  const myId = useCurrentUser()?.id;
  // The key names both ids that the request uses, so each sticker has its own entries.
  const entries = useLoad(['add-yours', storyId, stickerId], () => fetchAddYours(storyId, stickerId));
  return (
    <StickerList
      source={entries}
      columns={3}
      emptyText={strings.seAddYoursEmpty}
      renderItem={({ item }) => {
        // Decides both the star on the tile and how the entry is opened.
        const isMine = item.user.id === myId;
        return (
          <ChainTile
            entry={item}
            isMine={isMine}
            onPress={() => onLeave(() => openChainEntry(item, isMine))}
          />
        );
      }}
    />
  );
}
