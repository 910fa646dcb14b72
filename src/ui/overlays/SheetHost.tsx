import { createContext, type ReactNode, use, useState } from 'react';

import { useMountedSheet } from './useMountedSheet';

export type MountedSheet = ReturnType<typeof useMountedSheet>;
type DrawSheet = (sheet: MountedSheet) => ReactNode;

const OpenSheet = createContext<(draw: DrawSheet) => void>(() => {
  throw new Error('No SheetHost stands around this component');
});

/**
 * Opens a sheet from the row of a list. A list hands its rows other records as it moves, so a row must not hold an open
 * sheet: the host of its screen does, for the record that the row showed at the tap.
 */
export const useOpenSheet = () => use(OpenSheet);

/** Holds the sheets that the rows of a screen have opened. */
export function SheetHost({ children }: { children: ReactNode }) {
  const [sheets, setSheets] = useState<readonly { id: number; draw: DrawSheet }[]>([]);
  const [open] = useState(() => {
    let count = 0;
    return (draw: DrawSheet) => {
      count += 1;
      const id = count;
      setSheets((now) => [...now, { id, draw }]);
    };
  });

  return (
    <OpenSheet value={open}>
      {children}
      {sheets.map(({ id, draw }) => (
        <HostedSheet
          key={id}
          draw={draw}
          onGone={() => setSheets((now) => now.filter((sheet) => sheet.id !== id))}
        />
      ))}
    </OpenSheet>
  );
}

function HostedSheet({ draw, onGone }: { draw: DrawSheet; onGone: () => void }) {
  return draw(useMountedSheet(onGone));
}
