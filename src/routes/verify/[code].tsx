import { NotBuilt } from '@/runtime/NotBuilt';

export default function VerifyResult() {
  return <NotBuilt />;
}
