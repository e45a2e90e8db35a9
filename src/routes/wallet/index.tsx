import { NotBuilt } from '@/runtime/NotBuilt';

export default function Wallet() {
  return <NotBuilt />;
}
