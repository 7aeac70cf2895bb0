import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

/** Pull to refresh: `refreshControl={<RefreshControl refreshing={…} onRefresh={…} />}`. */
export type RefreshControlType = (props: RefreshControlProps) => ReactElement;
