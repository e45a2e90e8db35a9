import { NotBuilt } from '@/runtime/NotBuilt';

export default function ReferralDetail() {
  return <NotBuilt />;
}
