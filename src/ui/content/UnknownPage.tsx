import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { loadListRequest, type MissingList } from '@/server/cache/reloadActions';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { Page } from '@/ui/layout/Page';
import { Spinner } from '@/ui/spinner/Spinner';
import { HeadingDecor } from '@/ui/text/HeadingDecor';

import { PageGone } from './PageGone';

type Props = {
  list: MissingList;
  /** The id of the missing record, as in the link. */
  id: string | undefined;
};

/**
 * Shown for a record that the app does not know. It may be new, so the app first loads its list. The
 * screen then shows the record, or this component says that it is gone.
 */
export function UnknownPage({ list, id }: Props) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<'loading' | 'gone' | 'failed'>(id ? 'loading' : 'gone');
  const load = useCallback(
    () => dispatch(loadListRequest(list, (isAnswered) => setState(isAnswered ? 'gone' : 'failed'))),
    [dispatch, list],
  );
  useEffect(() => {
    if (id) load();
  }, [id, load]);

  if (state === 'gone') return <PageGone />;
  const retry = () => {
    setState('loading');
    load();
  };
  return (
    <Page header="floating">
      {state === 'loading' && (
        <View style={styles.loading}>
          <Spinner size={48} />
        </View>
      )}
      {state === 'failed' && (
        <>
          <HeadingDecor center titleId="WebPageFailedTitle" descriptionId="FAILED_TO_LOAD_TEXT" />
          <RetryButton outerStyle={styles.retry} onPress={retry} />
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center' },
  retry: { marginTop: 30 },
});
