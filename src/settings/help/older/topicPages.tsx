/*
 * Binds each help screen to its route, topic group and title by filling in `TopicPage`. Route and
 * group must belong together, or a page would list another group's topics.
 */
import { screens } from '@/navigation/screens';

import { TopicPage } from './TopicPage';

/**
 * The only group that also allows "ub". The order of the marks is free, as a mark has to match up
 * to its closing brace.
 */
export const Bank = () => (
  <TopicPage route={screens.Bank} group="BankData" title="wallet" marks={['b', 'u', 'ub']} />
);

/**
 * Despite its name, this is the page on buying; the chat topics are in `Message2`. Without `marks`
 * only bold is recognised.
 */
export const Message = () => <TopicPage route={screens.Buyonzibbo} group="BuyzibboData" title="BuyonZibbo" />;

export const Sellonzibbo = () => (
  <TopicPage route={screens.Seelonzibbo} group="SellonZibboData" title="SellonZibbo" marks={['b', 'u']} />
);

export const General = () => <TopicPage route={screens.General} group="GeneralData" title="General" />;

export const Message2 = () => <TopicPage route={screens.Message2} group="Messagedata2" title="chat" />;

export const Fennik = () => <TopicPage route={screens.FennikHelp} group="FennikData" title="fennik" />;
