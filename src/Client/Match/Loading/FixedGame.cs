namespace EmberAndOath.Client;

/// <summary>The training match that is due for an account, with the player in its first seat.</summary>
public static class FixedGame
{
    /// <summary>The number of training matches that a player has to win.</summary>
    public const int COUNT = 2;

    /// <summary>The names in the settings of the training matches, in the order in which they are played.</summary>
    public static readonly string[] NAMES = ["Fixed_1", "Fixed_2"];

    /// <summary>The saved training match, or a new one if none was saved or it can't be read.</summary>
    public static Game For(UserInfo user)
    {
        Game game = Resume(user) ?? Begin(user);
        CopyAccount(user.accountInfo, game.gameSettings.slotInfos[0]);
        ResolveColorClashes(game.gameSettings);
        game.RefreshPlayerSlotInfo();
        return game;
    }

    /// <summary>A player who has played all training matches, but hasn't finished the training, plays the last one again.</summary>
    public static string GetName(UserInfo user) =>
        $"fixedGame_{(user.accountInfo.Onboarding == OnboardingKind.TRAINING ? 12 : 11)}_{Math.Min(CountPlayed(user), COUNT - 1)}";

    /// <summary>Whether the player comes from the training match that is still due.</summary>
    public static bool WasJustLost(UserInfo user) => Data.Instance is { gameContext: GameContext.FIXED, gameSettings: { } last }
        && last.gameName == NAMES.ElementAtOrDefault(CountPlayed(user));

    private static int CountPlayed(UserInfo user) => user.accountInfo.Onboarding switch
    {
        OnboardingKind.TRAINING => user.statsInfo.TrainingWins,
        OnboardingKind.TASKS => user.statsInfo.BattleWins,
        _ => user.statsInfo.RankedMatchPlayed,
    };

    private static Game? Resume(UserInfo user)
    {
        if (PersistentData.GetString(Variables.FIXED_SAVEGAME_KEY, null) is not { } json)
            return null;

        Log.Info($"Loading fixed match {user.statsInfo.RankedMatchPlayed} (savegame)");
        try
        {
            Game game = Read(json);
            if (game.FindFault() is { } fault)
                throw new InvalidDataException(fault);

            return game;
        }
        catch (Exception error)
        {
            Log.Error("The saved training match can't be played on", error);
            return null;
        }
    }

    private static Game Begin(UserInfo user)
    {
        Log.Info($"Loading fixed match {user.statsInfo.RankedMatchPlayed} (new game)");
        Game game = Read(BuiltInMatch.ReadText(GetName(user)));
        long userId = user.accountInfo.userId;
        SlotInfo slot = game.gameSettings.slotInfos[0];
        slot.userId = userId;
        slot.league = user.statsInfo.league;
        slot.cards = DeckUtils.GetBattleDeckCards();
        slot.cardLevels = slot.cards.ConvertAll(type => user.newDeckInfo.cards.GetValueOrDefault(type)?.level ?? 1);

        Player player = game.Players.First(seated => seated.UserId > 0);
        game.playerStats.Remove(player.UserId);
        game.playerStats[userId] = new GameStats();
        player.UserId = userId;
        player.Cards = [.. slot.cards.Select((type, i) => new Card(game.NextCardId++, type, slot.GetCardLevel(i)))];
        game.Map.GetNations(player.NationsOwnedIds).ForEach(nation => nation.OverrideOwnerId(userId));
        return game;
    }

    private static Game Read(string json) =>
        Game.Read(json, BuiltInMaps.Read(RulesJson.Read<Game>(json).gameSettings.mapType), GameContext.FIXED);

    private static void CopyAccount(AccountInfo account, SlotInfo slot)
    {
        slot.alias = account.alias.Value ?? "";
        slot.country = account.displayCountry.Value;
        slot.avatarType = account.avatarType.Value;
        slot.frameType = account.frameType.Value;
        slot.colorType = account.colorType.Value;
        slot.skinType = account.skinType.Value;
        slot.skinTypeVariant = account.skinTypeVariant.Value;
    }

    private static void ResolveColorClashes(GameSettings settings)
    {
        List<ColorType> used = [ColorType.NONE, ColorType.UNSUPPORTED, ColorType.NEUTRAL, settings.slotInfos[0].colorType];
        foreach (SlotInfo slot in settings.slotInfos.Where(slot => slot.slotState == SlotState.CPU))
        {
            if (used.Contains(slot.colorType))
                slot.colorType = Enum.GetValues<ColorType>().Except(used).FirstOrDefault(slot.colorType);
            used.Add(slot.colorType);
        }
    }
}
