import { NotBuilt } from '@/runtime/NotBuilt';

export default function Referrals() {
  return <NotBuilt />;
}
