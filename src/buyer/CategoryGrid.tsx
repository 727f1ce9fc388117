import { uploaded } from '~/core/backend/pictures';
import { Picture } from '~/core/widgets/Picture';
import { defaultCategoryImage } from '~/core/widgets/pictures';
import '~/marketplace/items/items.css';

export interface CategoryTile {
  id: number | string;
  name: string;
  /** Its stored path; without one, the picture that such categories share. */
  picture?: string;
}

interface Props {
  categories: CategoryTile[];
  /** Without it, they can't be opened. */
  onOpen?: (id: CategoryTile['id']) => void;
  /** Three to a row, not four. */
  three?: boolean;
}

/** Holds the place of categories that are on their way. */
export const WaitingCategories = () => (
  <div className="categories" role="status" aria-label="Đang tải">
    {['1', '2', '3', '4', '5', '6', '7', '8'].map((place) => (
      <span key={place} className="category-picture" />
    ))}
  </div>
);

/** Categories of parts or services. */
export const CategoryGrid = ({ categories, onOpen, three = false }: Props) => (
  <div className={three ? 'categories three' : 'categories'}>
    {categories.map(({ id, name, picture }) => (
      <button key={id} type="button" className="plain category" disabled={!onOpen} onClick={() => onOpen?.(id)}>
        <span className="category-picture">
          <Picture src={uploaded(picture)} fallback={defaultCategoryImage} />
        </span>
        <span className="two-lines">{name}</span>
      </button>
    ))}
  </div>
);
