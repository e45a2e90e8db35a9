import { Tabs } from 'expo-router';

export default function CustomerTabs() {
  return <Tabs screenOptions={{ headerShown: false }} />;
}
