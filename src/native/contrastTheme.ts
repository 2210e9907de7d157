/**
 * Properties of what is drawn with grounds alone, such as a bar. The contrast theme of a browser's system takes away all
 * other grounds; phones have no such theme.
 */
export const keepsGrounds: object = {dataSet: {keepsGrounds: true}};
