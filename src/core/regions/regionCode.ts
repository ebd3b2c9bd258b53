/** Prefectures that became cities in between got new codes. */
export const regionCode = {
  codetable: [
    { name: '山西省', code1998: '140000', code2003: '140000' },
    { name: '太原市', code1998: '140100', code2003: '140100' },
    { name: '大同市', code1998: '140200', code2003: '140200' },
    { name: '阳泉市', code1998: '140300', code2003: '140300' },
    { name: '长治市', code1998: '140400', code2003: '140400' },
    { name: '晋城市', code1998: '140500', code2003: '140500' },
    { name: '朔州市', code1998: '140600', code2003: '140600' },
    { name: '晋中市', code1998: '142400', code2003: '140700' },
    { name: '运城市', code1998: '142700', code2003: '140800' },
    { name: '忻州市', code1998: '142200', code2003: '140900' },
    { name: '临汾市', code1998: '142600', code2003: '141000' },
  ],
}

const rowWith = (edition: 'code1998' | 'code2003') => (code: string | number) =>
  regionCode.codetable.find((row) => row[edition] === String(code)) ?? null

/** The row with a region's new code, by its old one. */
export const getSXNewregioncode = rowWith('code1998')

/** The row with a region's old code, by its new one. */
export const getSXOldregioncode = rowWith('code2003')
