import { NotBuilt } from '@/runtime/NotBuilt';

export default function Confirmation() {
  return <NotBuilt />;
}
