import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { CategoryOptionItem } from './CategoryOptionItem';
import { hubCategories } from './hubCategories';
import type { HubCategoryKey } from './hubSections';
import { isCompact } from './isCompact';

/** Opens the member's profile. */
function ProfileLink() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const name = `${contact?.firstName ?? ''} ${contact?.lastName ?? ''}`;
  const open = () => {
    dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene()));
    firebaseLogEvent('click', { MitVelora: 'min_profil', button: 'min_profil' });
  };
  return (
    <ButtonWrapper
      aria-label={`${getText('AppEditProfileSceneTitle')}, ${name}`}
      onPress={open}
      style={styles.profile}
    >
      <TextPlain
        numberOfLines={1}
        text={name}
        color={colors.identity.shopGrey}
        style={styles.name}
      />
      <Img gold imageConfig={images.settings} width={24} />
    </ButtonWrapper>
  );
}

type Props = { category: HubCategoryKey; onChoose: (category: HubCategoryKey) => void };

/** The member's name, and the three categories of the hub. */
export function HubTop({ category, onChoose }: Props) {
  const { top } = useSafeAreaInsets();
  const getText = useGetText();
  return (
    <>
      <SceneBackground />
      <View style={{ paddingTop: top }}>
        {/* Not visible. In a browser, a screen reader says it when the hub opens. */}
        <View role="heading" aria-label={getText('AppTabNavigationMitVelora')} />
        <ProfileLink />
        <View role="tablist" style={styles.categories}>
          {hubCategories.map((item) => (
            <CategoryOptionItem
              key={item.key}
              item={item}
              isActive={item.key === category}
              onPress={() => onChoose(item.key)}
            />
          ))}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  profile: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    height: 44,
    maxWidth: '80%',
    paddingHorizontal: 20,
  },
  name: { flexShrink: 1 },
  categories: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    paddingTop: isCompact ? 0 : 8,
    paddingHorizontal: 12,
  },
});
