import { NotBuilt } from '@/runtime/NotBuilt';

export default function SupportDetail() {
  return <NotBuilt />;
}
