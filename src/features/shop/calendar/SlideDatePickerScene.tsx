import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { getMonthLongName } from '@/core/language/dateTexts';
import { useLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { parkDay } from '@/core/time/parkDay';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Layout } from '@/ui/layout/Layout';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';

import { MonthSwitch } from './MonthSwitch';
import type { CalendarItem } from './productCalendar';
import { ShopDatePickerItem } from './ShopDatePickerItem';

type Words = { title: TextId; notice?: TextId };

/** The first choice comes with an explanation. */
const words: Record<'date' | 'type', { first: Words; change: Words }> = {
  date: {
    first: { title: 'AppTicketChooseDate', notice: 'AppTicketDateSelectorNotice' },
    change: { title: 'AppTicketChangeDate' },
  },
  type: {
    first: { title: 'AppTicketChooseType', notice: 'AppTicketTypeSelectorNotice' },
    change: { title: 'AppTicketChangeType' },
  },
};

type DatedItem = CalendarItem & { date: number };
type Month = { key: string; items: DatedItem[] };

/** The same month of two years is two months. */
function monthsOf(calendar: readonly CalendarItem[]): Month[] {
  const months = new Map<string, DatedItem[]>();
  for (const item of calendar) {
    if (item.date === undefined) continue;
    const key = parkDay(item.date).slice(0, 7);
    months.set(key, [...(months.get(key) ?? []), { ...item, date: item.date }]);
  }
  return [...months].map(([key, items]) => ({ key, items }));
}

/** "JUNI", or "JUNI 2031" for another year. */
function nameOf(month: Month | undefined) {
  if (!month) return undefined;
  const { key, items } = month;
  const year = key.slice(0, 4);
  const name = getMonthLongName(items[0]?.date);
  return year === parkDay(Date.now()).slice(0, 4) ? name : `${name} ${year}`;
}

/** The days for which a ticket is sold, month by month. */
export function SlideDatePickerScene({ route }: SceneProps<'SLIDE_DATE_PICKER_SCENE'>) {
  const { calendar = [], selectedDate, specificDate, selectedType, ...others } = route.params;
  const { paddingTop, paddingBottom } = usePageRoom('floating');
  useLanguage();
  const months = useMemo(() => monthsOf(calendar), [calendar]);
  // The chosen day may be in a month that has passed since then.
  const [shown, setShown] = useState(() =>
    Math.max(
      months.findIndex(({ key }) => selectedDate && parkDay(selectedDate).startsWith(key)),
      0,
    ),
  );
  const month = months[shown];
  const { title, notice } =
    words[specificDate ? 'date' : 'type'][others.fromEmptyQuantitySelector ? 'first' : 'change'];

  return (
    <Layout>
      <SceneBackground />
      <View style={[styles.head, { paddingTop }]}>
        <PageTitle titleId={title} />
        <MonthSwitch
          name={nameOf(month) ?? ''}
          previous={nameOf(months[shown - 1])}
          next={nameOf(months[shown + 1])}
          onChange={(step) => setShown(shown + step)}
        />
        {notice && <TextPlain center size="medium" textId={notice} style={styles.notice} />}
      </View>
      <FlatList
        key={month?.key}
        data={month?.items}
        keyExtractor={({ date }) => String(date)}
        contentContainerStyle={{ paddingBottom }}
        renderItem={({ item }) => (
          <ShopDatePickerItem
            item={item}
            specificDate={specificDate}
            selected={specificDate ? item.date === selectedDate : item.productId === selectedType}
          />
        )}
      />
    </Layout>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 33 },
  notice: { marginBottom: 14 },
});
