import { NotBuilt } from '@/runtime/NotBuilt';

export default function LeadDetail() {
  return <NotBuilt />;
}
