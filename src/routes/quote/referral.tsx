import { NotBuilt } from '@/runtime/NotBuilt';

export default function Referral() {
  return <NotBuilt />;
}
