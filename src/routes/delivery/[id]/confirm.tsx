import { NotBuilt } from '@/runtime/NotBuilt';

export default function Confirm() {
  return <NotBuilt />;
}
