import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { startCreateRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import type { MitVeloraFlowContext } from '@/features/member/flowContexts';
import { Button } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type LogInComponentProps = {
  /** Also shows the pictures. */
  titleId?: TextId;
  bodyId?: TextId;
  /** Shows the second button as plain text. */
  shyButton?: boolean;
  /** What continues after the login. */
  context: MitVeloraFlowContext;
};

const { shopGrey } = colors.identity;

/** Shown to visitors in place of content for members; leads to login and sign-up. */
export const LogInComponent = memo(function LogInComponent({
  titleId,
  bodyId,
  shyButton,
  context,
}: LogInComponentProps) {
  const dispatch = useAppDispatch();
  const create = {
    titleId: 'AskForMitVeloraCreate',
    caps: true,
    size: 'button',
    onPress: () => dispatch(startCreateRequest(context)),
  } as const;
  return (
    <View>
      {titleId && (
        <>
          <PageTitle titleId={titleId} style={styles.title} />
          <View aria-hidden style={styles.pictures}>
            <Img imageConfig={images.mitVeloraVeloraCard} width={80} />
            <Img imageConfig={images.mitVeloraTurfoto} width={80} />
            <Img imageConfig={images.mitVeloraTickets} width={80} />
          </View>
        </>
      )}
      {bodyId && <TextPlain center textId={bodyId} color={shopGrey} />}
      <Button
        titleId="AskForMitVeloraLogin"
        outerStyle={[styles.login, !shyButton && styles.apart]}
        onPress={() => dispatch(startLoginRequest(context))}
      />
      {shyButton ? <ButtonShy {...create} /> : <Button {...create} theme="dark" />}
    </View>
  );
});

const styles = StyleSheet.create({
  title: { marginTop: 20, marginBottom: 10 },
  pictures: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 16,
    marginTop: 22,
    marginBottom: 32,
  },
  login: { marginTop: 30 },
  apart: { marginBottom: 20 },
});
