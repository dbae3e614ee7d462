import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { Theme } from '../account/Theme';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { formatNumber } from '../lib/records/points';
import {
  countOf,
  dollarsEarned,
  type Friends,
  pointsPerDollar,
} from '../messaging/friends/friends';
import { useFriends } from '../messaging/friends/useFriends';
import { AwesomeButton } from '../ui/AwesomeButton';
import { DidNotLoad } from '../ui/DidNotLoad';
import { Loader } from '../ui/Loader';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';
import { openTool } from './openTool';
import { ToolPage } from './ToolPage';
import { ToolRow } from './ToolRow';
import { ToolSection } from './ToolSection';

/** Shows the member's referral data, and lets developers change it. */
export function RecruitDevTools() {
  const { data: friends, hasFailed, refresh } = useFriends();
  const [isFake, setFake] = useState(Boolean(handles.fakeRecruitmentData));
  const [referrer, setReferrer] = useState('');
  const [firstName, setFirstName] = useState('');
  if (!friends && !hasFailed) return <Loader />;

  const toggle = () => {
    handles.fakeRecruitmentData = !isFake;
    setFake(!isFake);
    refresh();
  };
  return (
    <ToolPage title="Recruit Tools">
      <View style={styles.switch}>
        <Text style={{ color: Theme.text() }}>FAKE RECRUITMENT DATA: </Text>
        <Switch aria-label="Fake recruitment data" value={isFake} onValueChange={toggle} />
      </View>
      <ToolSection title="Attribution Data">
        {Object.entries(Lib.AppsFlyer.installData()).map(([name, value]) => (
          <ToolRow key={name} title={name} value={JSON.stringify(value)} />
        ))}
      </ToolSection>
      <ToolSection title="Recruitment Data">
        {friends ? (
          Object.entries(figuresOf(friends)).map(([name, value]) => (
            <ToolRow key={name} title={name} value={JSON.stringify(value)} />
          ))
        ) : (
          <DidNotLoad what="The member's friends" onRetry={refresh} />
        )}
      </ToolSection>
      <ToolSection title="Set Referrer">
        <TextField
          label="Referrer ID"
          keyboardType="number-pad"
          value={referrer}
          onChangeText={setReferrer}
        />
        <AwesomeButton
          text="Set Referrer"
          theme={referrer ? 'primary' : 'lightGray'}
          disabled={!referrer}
          onPress={() => Lib.Recruit.setReferrer(referrer)}
        />
      </ToolSection>
      <ToolSection title="Share Progress (With Recruiter)">
        <TextField label="First Name" value={firstName} onChangeText={setFirstName} />
        <AwesomeButton
          text="Share"
          theme={firstName ? 'primary' : 'lightGray'}
          disabled={!firstName}
          onPress={() => Lib.Recruit.sharePermission(true, firstName)}
        />
      </ToolSection>
      <ToolSection title="Routes">
        {(['invite_details', 'recruit_progress'] as const).map((route) => (
          <AwesomeButton key={route} text={route} onPress={() => openTool(route)} />
        ))}
      </ToolSection>
    </ToolPage>
  );
}

function figuresOf(friends: Friends) {
  const count = countOf(friends);
  const dollars = dollarsEarned(friends);
  return {
    'Has Invited': count > 0 || Boolean(Lib.Event.has_tracked('app_invite_started')),
    'Has Recruited': count > 0,
    'Has Converted': friends.conversions > 0,
    'Recruit Count': count,
    'Conversion Count': friends.conversions,
    'Total Cash Earned': `$${dollars}`,
    'Total Points Earned': formatNumber(dollars * pointsPerDollar),
  };
}

const styles = StyleSheet.create({
  switch: { flexDirection: 'row', alignItems: 'center', marginTop: 20 },
});
