/** "Product Category" and "productCategory" become product_category. */
export function toSnakeCase(text = ''): string {
  return text
    .replace(/(\w)(?=[A-Z])/g, '$1 ')
    .replace(/\W+/g, '_')
    .toLowerCase();
}
