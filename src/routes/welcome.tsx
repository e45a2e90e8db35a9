import { NotBuilt } from '@/runtime/NotBuilt';

export default function Onboarding() {
  return <NotBuilt />;
}
