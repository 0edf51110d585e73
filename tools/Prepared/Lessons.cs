using EmberAndOath.Rules;

namespace EmberAndOath.Prepared;

/// <summary>The tutorial and the two training matches. The tutorial's steps name territories and rely on the owners that are set here.</summary>
public static class Lessons
{
    private const int SCANDINAVIA = 1, SPAIN = 2, RUSSIA = 3, ITALY = 4, BRITAIN = 5, GERMANY = 6, ICELAND = 7;
    private const int WEST_AUSTRALIA = 8, EAST_AUSTRALIA = 9, NEW_GUINEA = 10, INDONESIA = 11;
    private const int CHINA = 12, INDIA = 13, ARABIA = 14, URAL = 15, KAMCHATKA = 16, SIBERIA = 17, AFGHANISTAN = 18, MONGOLIA = 19;
    private const int YAKUTSK = 21, JAPAN = 22, INDOCHINA = 23, ARGENTINA = 24, BRAZIL = 25, PERU = 26, VENEZUELA = 27;
    private const int GREENLAND = 28, ALASKA = 29, MEXICO = 30, WEST_USA = 32, ONTARIO = 33, QUEBEC = 34, YUKON = 36;
    private const int CONGO = 37, SOUTH_AFRICA = 38, ALGERIA = 40, EGYPT = 41, ETHIOPIA = 42;

    private static readonly Side PLAYER = new("You", ColorType.BLUE);
    private static readonly Side MIROVA = new("Mirova", ColorType.RED) { Avatar = AvatarType.BEAR, Country = Country.PL };
    private static readonly Side OKORO = new("Okoro", ColorType.YELLOW) { Avatar = AvatarType.EAGLE, Country = Country.BR };
    private static readonly Side YUNA = new("Yuna", ColorType.GREEN) { Avatar = AvatarType.ONI, Country = Country.KR };

    public static IEnumerable<PreparedMatch> All() =>
    [
        Tutorial("tutorial_12_0"),
        FirstTraining("fixedGame_11_0"), SecondTraining("fixedGame_11_1"),
        FirstTraining("fixedGame_12_0"), SecondTraining("fixedGame_12_1"),
    ];

    // Nothing here may depend on chance. So fights have no luck, and the enemy, who gets no new troops, has too few for an attack
    // and no neighbouring territories for a move. Egypt has enough troops to survive the air strike, and is conquered last.
    private static PreparedMatch Tutorial(string name) => new(name,
        Settings("Tutorial", MapType.TUTORIAL, rounds: 3, luck: 0),
        PLAYER with { ObjectiveId = 1, Land = [(BRAZIL, 2), (SOUTH_AFRICA, 3), (WEST_AUSTRALIA, 4)] },
        MIROVA with { Land = [(CONGO, 1), (EGYPT, 3), (INDONESIA, 2), (EAST_AUSTRALIA, 2)] })
    {
        Neutral = [(ALGERIA, 2), (ETHIOPIA, 2)],
        IsStarted = true,
    };

    // The player with most territories after five rounds wins. The computers get few troops, enough for one territory a round.
    private static PreparedMatch FirstTraining(string name)
    {
        int[] slow = [3, 3, 3, 3, 3];
        return new(name,
            Settings("Fixed_1", MapType.CLASSIC_WORLD, rounds: 5),
            PLAYER with
            {
                Land = [(WEST_AUSTRALIA, 6), (EAST_AUSTRALIA, 2), (CHINA, 4), (INDIA, 4), (MONGOLIA, 4), (JAPAN, 3), (SIBERIA, 4), (YAKUTSK, 2)],
            },
            MIROVA with { Income = slow, Land = [(RUSSIA, 3), (SCANDINAVIA, 2), (GERMANY, 2), (URAL, 2), (AFGHANISTAN, 2)] },
            OKORO with { Income = slow, Land = [(EGYPT, 2), (CONGO, 2), (BRAZIL, 3), (ARABIA, 2), (INDONESIA, 1)] },
            YUNA with { Income = slow, Land = [(ALASKA, 2), (ONTARIO, 3), (WEST_USA, 2), (KAMCHATKA, 2), (NEW_GUINEA, 1)] });
    }

    // The player's mission is Europe and North America, of which he holds more than half.
    private static PreparedMatch SecondTraining(string name)
    {
        int[] slow = [4, 4, 4, 4, 4, 4, 4];
        return new(name,
            Settings("Fixed_2", MapType.CLASSIC_WORLD, rounds: 7),
            PLAYER with
            {
                ObjectiveId = 5,
                Land =
                [
                    (SCANDINAVIA, 5), (SPAIN, 5), (BRITAIN, 2), (GERMANY, 6), (ICELAND, 2), (GREENLAND, 2), (ONTARIO, 7), (QUEBEC, 4), (YUKON, 6),
                ],
            },
            MIROVA with { ObjectiveId = 6, Income = slow, Land = [(RUSSIA, 2), (URAL, 2), (CHINA, 3), (INDIA, 2), (SIBERIA, 2)] },
            OKORO with { ObjectiveId = 3, Income = slow, Land = [(ITALY, 2), (CONGO, 3), (BRAZIL, 2), (PERU, 2), (ARGENTINA, 2)] },
            YUNA with { ObjectiveId = 7, Income = slow, Land = [(ALASKA, 2), (MEXICO, 2), (INDOCHINA, 2), (INDONESIA, 3), (NEW_GUINEA, 2)] })
        {
            Neutral = [(VENEZUELA, 3), (ALGERIA, 3), (EGYPT, 3), (KAMCHATKA, 3)],
        };
    }

    private static GameSettings Settings(string gameName, MapType map, int rounds, float luck = Game.DEFAULT_LUCK_MODIFIER) => new()
    {
        gameName = gameName, mapType = map, maxAttackRounds = rounds, luckModifier = luck, difficulty = (int)AIDifficulty.VERY_EASY,
        initialReinforcementCount = 8, initialTroopCountPerNation = 1, troopsPerNation = 0.5f, minReinforcementCount = 4,
    };
}
