/*
 * Draws one platform's card, on which a member names an account, gets a code for it, has it
 * verified, and can change or remove it. State and requests come from useAccountLink, whose step
 * decides what is shown: the username field, the code, or just the linked name. An answer from the
 * service goes out through onChange and comes back as a new link prop, from which the next step
 * follows. The card itself therefore keeps no copy of the link.
 */
import { usePack } from '@/i18n/usePack';
import { importStrings } from '@/social/import/importStrings';
import { importStyles } from '@/social/import/importStyles';
import { PLATFORM_ICON, PLATFORM_LABEL } from '@/social/import/platforms';
import { openSocialImport } from '@/social/import/socialRoutes';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { Tag } from '@/ui/marks/Tag';
import { View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { CodeStep } from './CodeStep';
import { useAccountLink, type AccountLinkProps } from './useAccountLink';

export function PlatformCard(props: AccountLinkProps) {
  const { platform, link } = props;
  const strings = usePack(importStrings);
  const account = useAccountLink(props);
  const { step, start, errorText } = account;

  // Any step other than 'username' implies a link, since linkStep answers 'username' without one,
  // so there is a name to put after the @. A verified card offers the import in the place where
  // the others offer the change of name, so a verified account has to be removed before another
  // name can be typed.
  return (
    <Form sending={[start, account.verify, account.remove]} title={PLATFORM_LABEL[platform]}>
      <Card style={importStyles.stack}>
        <View style={[importStyles.row, importStyles.wrap]}>
          <Icon name={PLATFORM_ICON[platform]} size={20} />
          <Typography role="heading" variant="heading" style={importStyles.grow}>
            {PLATFORM_LABEL[platform]}
          </Typography>
          {link && <StatusTag status={link.status} />}
        </View>
        {step === 'username' ? (
          <>
            <BrandInput
              label={strings.simUsername}
              placeholder={strings.simUsernamePh}
              leading={<Typography color="mute">@</Typography>}
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="done"
              value={account.username}
              onChangeText={account.setUsername}
              onSubmitEditing={() => start.submit()}
              style={importStyles.field}
            />
            <BrandButton title={strings.simGetCode} loading={start.busy} onPress={() => start.submit()} />
          </>
        ) : (
          <Typography variant="strong">{`@${link?.username}`}</Typography>
        )}
        {step === 'code' && link?.code ? (
          <CodeStep platform={platform} code={link.code} verify={account.verify} />
        ) : null}
        {errorText ? <Notice tone="danger" message={errorText} /> : null}
        {step !== 'username' && (
          <View style={importStyles.wrap}>
            {link?.status === 'verified' ? (
              <BrandButton
                small
                variant="secondary"
                icon="download"
                title={strings.simImportShort}
                onPress={() => openSocialImport()}
              />
            ) : (
              <BrandButton
                small
                variant="ghost"
                icon="edit-2"
                title={strings.simChange}
                onPress={account.edit}
              />
            )}
            <BrandButton
              small
              variant="danger"
              icon="trash-2"
              title={strings.simRemove}
              loading={account.remove.busy}
              onPress={() => void account.askToRemove()}
            />
          </View>
        )}
      </Card>
    </Form>
  );
}

/**
 * A revoked link keeps its tag although its step is 'username' again, so the member sees why the
 * field is back.
 */
function StatusTag({ status }: { status: string | undefined }) {
  const strings = usePack(importStrings);
  if (status === 'verified') return <Tag tone="success" icon="check" label={strings.simVerified} />;
  if (status === 'revoked') return <Tag tone="danger" icon="slash" label={strings.simRevoked} />;
  // Whatever is neither verified nor revoked ends here, an undefined status included.
  return <Tag icon="clock" label={strings.simPending} />;
}
