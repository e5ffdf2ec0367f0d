/** Writes the outlines of the world map anew: `node scripts/drawCountries.mjs`, after an update of the world atlas. */
import { readFileSync, writeFileSync } from 'node:fs';
import { groupBy } from 'es-toolkit';
import { merge } from 'topojson-client';

/** The atlas knows countries by number, from which the language data make the two letters. Others know them by these three. */
const CODES =
  'AE:ARE AF:AFG AL:ALB AM:ARM AO:AGO AQ:ATA AR:ARG AT:AUT AU:AUS AZ:AZE BA:BIH BD:BGD BE:BEL BF:BFA BG:BGR BI:BDI BJ:BEN BN:BRN BO:BOL BR:BRA BS:BHS BT:BTN BW:BWA BY:BLR BZ:BLZ CA:CAN CD:COD CF:CAF CG:COG CH:CHE CI:CIV CL:CHL CM:CMR CN:CHN CO:COL CR:CRI CU:CUB CY:CYP CZ:CZE DE:DEU DJ:DJI DK:DNK DO:DOM DZ:DZA EC:ECU EE:EST EG:EGY EH:ESH ER:ERI ES:ESP ET:ETH FI:FIN FJ:FJI FK:FLK FR:FRA GA:GAB GB:GBR GE:GEO GH:GHA GL:GRL GM:GMB GN:GIN GQ:GNQ GR:GRC GT:GTM GW:GNB GY:GUY HN:HND HR:HRV HT:HTI HU:HUN ID:IDN IE:IRL IL:ISR IN:IND IQ:IRQ IR:IRN IS:ISL IT:ITA JM:JAM JO:JOR JP:JPN KE:KEN KG:KGZ KH:KHM KP:PRK KR:KOR KW:KWT KZ:KAZ LA:LAO LB:LBN LK:LKA LR:LBR LS:LSO LT:LTU LU:LUX LV:LVA LY:LBY MA:MAR MD:MDA ME:MNE MG:MDG MK:MKD ML:MLI MM:MMR MN:MNG MR:MRT MW:MWI MX:MEX MY:MYS MZ:MOZ NA:NAM NC:NCL NE:NER NG:NGA NI:NIC NL:NLD NO:NOR NP:NPL NZ:NZL OM:OMN PA:PAN PE:PER PG:PNG PH:PHL PK:PAK PL:POL PR:PRI PS:PSE PT:PRT PY:PRY QA:QAT RO:ROU RS:SRB RU:RUS RW:RWA SA:SAU SB:SLB SD:SDN SE:SWE SI:SVN SK:SVK SL:SLE SN:SEN SO:SOM SR:SUR SS:SSD SV:SLV SY:SYR SZ:SWZ TD:TCD TF:ATF TG:TGO TH:THA TJ:TJK TL:TLS TM:TKM TN:TUN TR:TUR TT:TTO TW:TWN TZ:TZA UA:UKR UG:UGA US:USA UY:URY UZ:UZB VE:VEN VN:VNM VU:VUT XK:XKX YE:YEM ZA:ZAF ZM:ZMB ZW:ZWE';

/** Those without a number, which have no code of their own or one that isn't official. */
const UNNUMBERED = { Kosovo: 'XK', 'N. Cyprus': 'CY', Somaliland: 'SO' };

const atlas = JSON.parse(readFileSync('node_modules/world-atlas/countries-110m.json', 'utf8'));
const codes = new Map(CODES.split(' ').map((pair) => pair.split(':')));
const names = new Intl.DisplayNames('en', { type: 'region' });

const countries = groupBy(
  atlas.objects.countries.geometries,
  ({ id, properties }) => UNNUMBERED[properties.name] ?? new Intl.Locale(`und-${id}`).region,
);
const features = Object.entries(countries).map(([code, shapes]) => {
  if (!codes.has(code)) throw new Error(`${names.of(code)} needs its three letters.`);
  const { type, coordinates } = merge(atlas, shapes);
  return {
    type: 'Feature',
    id: codes.get(code),
    properties: { name: names.of(code) },
    geometry: { type, coordinates: coordinates.map((rings) => rings.map(shorten)) },
  };
});
features.sort((one, other) => (one.id < other.id ? -1 : 1));
writeFileSync(
  'src/lumeno/dashboard/worldCountries.json',
  `${JSON.stringify({ type: 'FeatureCollection', features })}\n`,
);
console.log(`${features.length} countries written.`);

/** A tenth of a degree is less than half a pixel of the map, but for the far north. */
function shorten(ring) {
  return ring.map((position) => position.map((degrees) => Math.round(degrees * 10) / 10));
}
