import { NotBuilt } from '@/runtime/NotBuilt';

export default function WalletPolicyScreen() {
  return <NotBuilt />;
}
