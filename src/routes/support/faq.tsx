import { NotBuilt } from '@/runtime/NotBuilt';

export default function Faq() {
  return <NotBuilt />;
}
