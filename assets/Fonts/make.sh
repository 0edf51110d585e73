#!/usr/bin/env bash
# Fetches the fonts and reduces the Korean ones and the last resort to the characters that the game can show.
# Needs npm and Debian's fonttools and fonts-droid-fallback. The results are committed; a build doesn't run this.
set -euo pipefail
cd "$(dirname "$0")"
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT

families=(piazzolla@0.4.2 fira-sans-condensed@0.4.1 noto-serif-kr@0.4.3 noto-sans-kr@0.4.3 noto-naskh-arabic@0.4.5 vazirmatn@0.4.1 noto-emoji@0.4.7)
npm install --prefix "$work" --no-audit --no-fund --ignore-scripts --silent "${families[@]/#/@expo-google-fonts/}"
fonts="$work/node_modules/@expo-google-fonts"

reduce() { # source, result, characters, further options
    pyftsubset "$1" --output-file="$2" --unicodes="$3" --no-hinting --notdef-outline --drop-tables+=vhea,vmtx,VORG "${@:4}"
}

latin=U+0020-052F,U+1E00-1EFF,U+2000-22FF,U+25A0-25FF,U+FB00-FB06,U+FFFD
for file in piazzolla/{800ExtraBold,900Black} fira-sans-condensed/{500Medium,600SemiBold,700Bold,800ExtraBold}; do
    for font in "$fonts/$file"/*.ttf; do
        reduce "$font" "$(basename "$font")" $latin --layout-features=kern,mark,mkmk,ccmp,locl
    done
done

cp "$fonts"/noto-naskh-arabic/700Bold/*.ttf "$fonts"/vazirmatn/600SemiBold/*.ttf "$fonts"/noto-emoji/700Bold/*.ttf .

korean=U+0020-007E,U+00A0-00FF,U+2010-203B,U+20A9,U+20AC,U+3000-3020,U+3131-318E,U+FF01-FF60
reduce "$fonts/noto-sans-kr/600SemiBold/NotoSansKR_600SemiBold.ttf" NotoSansKR_600SemiBold.ttf \
    $korean,U+AC00-D7A3 --layout-features=

# All 11,172 syllables of this one take 8 MB. It keeps the 2,350 in daily use; the other Korean font has the rest.
syllables=$(python3 -c "print(','.join(f'{c:X}' for c in range(0xAC00, 0xD7A4) if chr(c).encode('euc_kr', 'ignore')[:1] not in (b'', b'\xa4')))")
reduce "$fonts/noto-serif-kr/900Black/NotoSerifKR_900Black.ttf" NotoSerifKR_900Black.ttf \
    "$korean,$syllables" --layout-features=

# Chinese and Japanese names in a chat.
reduce /usr/share/fonts/truetype/droid/DroidSansFallbackFull.ttf DroidSansFallback.ttf \
    U+0020-ABFF,U+F900-FFFF --layout-features=

for family in "${families[@]%@*}"; do cp "$fonts/$family/LICENSE_FONT" "OFL-$family.txt"; done
cp /usr/share/common-licenses/Apache-2.0 APACHE-droid-sans-fallback.txt
