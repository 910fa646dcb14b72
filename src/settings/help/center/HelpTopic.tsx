/*
 * Shows the questions of one help category, with at most one answer open. The route names the
 * category and, when the member comes from a search, the question to open at once.
 */
import { useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { useLanguage } from '@/i18n/appLanguage';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { HELP_EYEBROW } from '@/settings/help/HELP_EYEBROW';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ContactSection } from './ContactSection';
import { HelpQuestion } from './HelpQuestion';
import { getHelpCategories, helpUi } from './helpTexts';

export function HelpTopic() {
  const language = useLanguage();
  const { categoryId, focusId } = useRouteParams(screens.HelpTopic);
  // `focusId` sets the start alone. After that the member's taps decide, and without it all
  // questions start closed.
  const [openId, setOpenId] = useState(focusId);
  const category = getHelpCategories(language).find(({ id }) => id === categoryId);

  function toggle(id: string) {
    // Has to come before the state changes, because it animates the next layout.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // With `pin` open, a tap on `pin` closes it, and a tap on `email` opens that and closes `pin`.
    setOpenId(id === openId ? undefined : id);
  }

  // The id comes from the route and may match no category, for instance one that is left out by
  // its gate. The page then has a title and no content.
  if (!category) return <BrandScreen title={helpUi(language).title} />;

  return (
    <BrandScreen eyebrow={HELP_EYEBROW} title={category.title}>
      <BrandSection title={category.sub}>
        {category.items.map((item, place) => (
          <HelpQuestion
            key={item.id}
            item={item}
            isFirst={place === 0}
            isOpen={item.id === openId}
            onToggle={() => toggle(item.id)}
          />
        ))}
      </BrandSection>
      <ContactSection />
    </BrandScreen>
  );
}
