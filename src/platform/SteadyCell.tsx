import { View, type ViewProps } from 'react-native';

/**
 * Where a list keeps a row. A row is measured a moment after it was drawn, and the library throws when a search
 * has made the list shorter meanwhile.
 */
export function SteadyCell({ onLayout, ...props }: ViewProps) {
  return (
    <View
      {...props}
      onLayout={(event) => {
        try {
          onLayout?.(event);
        } catch {
          // The row is gone, so its size no longer matters.
        }
      }}
    />
  );
}
