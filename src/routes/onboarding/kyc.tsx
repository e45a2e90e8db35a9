import { NotBuilt } from '@/runtime/NotBuilt';

export default function Kyc() {
  return <NotBuilt />;
}
