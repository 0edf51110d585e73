using static EmberAndOath.Rules.Country;

namespace EmberAndOath.Server;

/// <summary>Made-up players of one language, with their clan. Together, their names use all scripts of the game.</summary>
public sealed record Homeland(
    ClanLanguage Language, Country[] Countries, AvatarType Shield, string ClanName, string ClanMotto, string[] Aliases)
{
    public static readonly Homeland[] ALL =
    [
        new(ClanLanguage.EN, [GB, US, CA, AU, IN], AvatarType.EAGLE, "Ember Guard",
            "We hold the line together. Give cards, play daily, be kind.",
            ["Ironside", "RedFox", "Marigold", "NightOwl", "Captain Teacup", "Bramble", "OldSalt", "WWWWWWWWWWWWWWW", "Juniper", "Thistle"]),
        new(ClanLanguage.ES, [ES, MX, AR, CO], AvatarType.BULL, "Los Indomables",
            "Ni un paso atrás. Torneos cada semana.",
            ["ElZorro", "Tormenta", "Doña Inés", "Cóndor", "Relámpago", "Lucía", "Capitán Ñu", "Almirante", "Brisa"]),
        new(ClanLanguage.FR, [FR, BE, SN], AvatarType.ROOSTER, "La Vieille Garde",
            "On joue pour le plaisir, on gagne par habitude.",
            ["Maréchal", "Éclair", "Mistral", "Chloé", "LeRenard", "Cœur d'Acier", "Grognard", "Amélie", "Faucon"]),
        new(ClanLanguage.DE, [DE, AT, CH], AvatarType.WOLF, "Die Wölfe vom Nebelgebirg",
            "Aktive Spieler gesucht. Wer Karten nimmt, gibt auch welche.",
            ["Sturmvogel", "Jägerin", "Eisbär", "Großmeister", "Lotte", "Donnerwetter", "Füchsin", "Kompass", "Nordwind"]),
        new(ClanLanguage.AR, [EG, SA, MA, JO], AvatarType.ARABIC_SWORD, "صقور الصحراء",
            "يد واحدة في الحرب والسلم. أهلاً بالجميع.",
            ["الصقر", "ليلى", "أسد الرمال", "نجمة", "الفارس", "ياسمين", "رعد الليل", "سندباد", "زهرة"]),
        new(ClanLanguage.RU, [RU, KZ, BY], AvatarType.BEAR, "Северный ветер",
            "Играем дружно, помогаем новичкам.",
            ["Медведь", "Метель", "Воевода", "Катюша", "Сокол", "Богатырь", "Искра", "Тайга", "Штурман"]),
        new(ClanLanguage.KO, [KR], AvatarType.ONI, "불꽃 기사단",
            "매일 한 판! 초보자도 환영합니다.",
            ["푸른호랑이", "달빛기사", "바람의딸", "거북선장", "새벽안개", "번개장군", "은하수별", "작은거인"]),
        new(ClanLanguage.PT, [BR, PT, AO], AvatarType.SNAKE, "Onças de Ferro",
            "Juntos até o último território.",
            ["Trovão", "Capitã Bia", "Navegador", "João Valente", "Arara", "Furacão", "Sabiá", "Marujo"]),
        new(ClanLanguage.IT, [IT, SM], AvatarType.VENICE_LION, "Leoni di Brace",
            "Poche regole, molte vittorie.",
            ["Condottiero", "Fulmine", "Giulia", "IlDoge", "Scirocco", "Niccolò", "Volpe", "Bussola"]),
        new(ClanLanguage.TR, [TR, AZ], AvatarType.CRESCENT_MOON, "Şafak Akıncıları",
            "Birlikten kuvvet doğar.",
            ["Yıldırım", "Şahin", "Gökçe", "Fırtına", "Çağrı", "İpek", "Poyraz", "Doğan"]),
        new(ClanLanguage.FA, [IR, AF], AvatarType.CROWN, "سیمرغ",
            "با هم می‌جنگیم، با هم پیروز می‌شویم.",
            ["رستم", "شیرین", "آرش کمانگیر", "پرواز", "گردآفرید", "کاوه", "ستاره", "توفان"]),
        new(ClanLanguage.ID, [ID, MY, SG, JP], AvatarType.KRAKEN, "Naga Laut",
            "Hanya untuk teman lama.",
            ["Garuda", "Rajawali", "Melati", "Badai", "东方之龙", "さくら将軍", "Αθηνά", "Komodo"]),
    ];
}
